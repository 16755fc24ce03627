#include "runtime/driver/SoleGame.h"

#include <gtest/gtest.h>

#include <future>

#include "runtime/device/Folders.h"
#include "tests/runtime/TemporaryFolder.h"

TEST(SoleGame, ASecondStartCallsTheFirstGame) {
    TemporaryFolder folder;
    Folders::Use(folder / std::string(150, 'a'));  // longer than the address of a socket
    auto first = SoleGame::Begin();
    ASSERT_TRUE(first);
    EXPECT_FALSE(first->isCalled());
    auto second = std::async(std::launch::async, [] { return SoleGame::Begin().has_value(); });
    while (!first->isCalled()) std::this_thread::yield();
    EXPECT_FALSE(second.get());
    first.reset();
    EXPECT_TRUE(SoleGame::Begin()) << "once it has ended";
}
