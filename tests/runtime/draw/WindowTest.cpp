#include "runtime/draw/Window.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/base/Error.h"

TEST(WindowTest, OpensNowhereWithoutAScreen) {
    for (auto name : {"DISPLAY", "WAYLAND_DISPLAY", "XDG_RUNTIME_DIR", "SDL_VIDEODRIVER"}) unsetenv(name);
    EXPECT_THROW(Window({}), Error);
}
