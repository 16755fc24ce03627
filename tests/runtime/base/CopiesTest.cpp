#include "runtime/base/Copies.h"

#include <gtest/gtest.h>

#include <cmath>
#include <filesystem>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Files.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
struct CopiesTest : testing::Test {
    TemporaryFolder folder;
    const Copies copies{folder / "save"};

    void Add(int days) {
        Clock::MoveDate(TimeSpan::FromDays(days));
        copies.Add([](const std::string& path) { Files::Write(path, Clock::UtcNow().Text("yyyy-MM-dd")); });
    }
    // How many days ago each was made.
    std::vector<int> Ages() const {
        std::vector<int> ages;
        for (auto& copy : copies.All()) ages.push_back(int(std::lround((Clock::UtcNow() - copy.made).totalDays())));
        return ages;
    }
};
}  // namespace

TEST_F(CopiesTest, AreFewerTheOlderTheyAre) {
    Clock::SetUtcNow(DateTime::Of(2026, 5, 12, 12));
    EXPECT_TRUE(copies.All().empty());
    for (int i = 0; i < 20; ++i) Add(0);
    EXPECT_EQ(copies.All().size(), 4u) << "the last three, and the day's first";
    for (int day = 0; day < 100; ++day) {
        Add(1);
        EXPECT_LE(copies.All().size(), 9u);
        EXPECT_GE(Ages().back(), std::min(day, 16)) << "who finds the damage late has an old one";
    }
    for (int wrong : {400, -20'000}) {
        for (int i = 0; i < 20; ++i) Add(i ? 0 : wrong);
        for (int i = 0; i < 4; ++i) Add(i ? 0 : -wrong);
        EXPECT_GE(Ages().back(), 16) << "a clock that is wrong for a day throws none away";
        EXPECT_GE(Ages().at(3), 0) << "and what it has dated goes";
    }
    for (int i = 0; i < 20; ++i) Add(i ? 1 : 400);
    EXPECT_LT(Ages().back(), 20) << "who comes back after a year has new ones soon";
}

TEST_F(CopiesTest, FollowNoWrongClock) {
    Clock::SetUtcNow(DateTime::Of(2026, 5, 12, 12));
    Add(0);
    Add(400);
    Add(-400);
    EXPECT_EQ(Ages(), (std::vector{0, -400, 0})) << "the newest comes first, whatever its date";
}

TEST_F(CopiesTest, WhatCannotBeFinishedLeavesNothing) {
    const auto fillDisk = [](const std::string& path) {
        Files::Write(path, "half");
        throw Error("the disk is full");
    };
    EXPECT_THROW(copies.Add(fillDisk), Error);
    Files::Write(folder / "copies/save.1-1778587200.new", "a process that was killed left this");
    Add(0);
    using Each = std::filesystem::directory_iterator;
    EXPECT_EQ(std::distance(Each(folder / "copies"), Each()), 1);
}
