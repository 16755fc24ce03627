/*
 * Checks the shared log list: how many lines it keeps, that the game's own log ends up in it, and
 * how a line is written out.
 */
#include "foundation/diagnostics/LogManager.h"

#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"

TEST(LogManager, KeepsTheLastHundredAndOne) {
    auto& log = LogManager::Inst();
    for (int i = 1; i <= 150; ++i) log.Log(i);
    // Of 150 lines the oldest 49 are dropped, which leaves 50 to 150.
    EXPECT_EQ(log.list().size(), 101u);
    EXPECT_EQ(log.list().front().message, "50");
    EXPECT_EQ(log.list().back().message, "150");
    Log::Warning("what the game logs arrives too");
    EXPECT_EQ(log.list().back().logType, GLogType::Warning);
    log.Clear();
    EXPECT_TRUE(log.list().empty());
}

TEST(LogManager, LinesTellKindAndTime) {
    GLog line{DateTime::Of(2026, 4, 1, 9, 5, 3), GLogType::Warning, "x"};
    // Hours, minutes and seconds are written without leading zeros.
    EXPECT_EQ(line.ToString(), "[ Warning ][ 9:5:3 ] x");
    LogManager::Inst().LogException(std::runtime_error("no such team"));
    EXPECT_TRUE(LogManager::Inst().list().back().ToString().ends_with(" ] no such team"));
}
