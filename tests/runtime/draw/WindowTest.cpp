#include "runtime/draw/Window.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/base/Error.h"

TEST(WindowTest, OpensNowhereWithoutAScreen) {
    for (auto name : {"DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEODRIVER"}) unsetenv(name);
    EXPECT_THROW(Window({}), Error);
}
