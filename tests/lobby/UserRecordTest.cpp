#include "account/UserRecord.h"

#include <gtest/gtest.h>

#include "facts/match/Uniform.h"

TEST(UserRecord, KnowsWhereAPlayerHits) {
    User::Record record;
    auto& pattern = record.playPattern;
    pattern.SetHotColdCount(false, true, std::array{4, 2, 0}, std::array{1, 2, 0, 9});
    pattern.AddHotColdCount(false, true, 0, 4, true);
    pattern.AddHotColdCount(false, true, 2, 1, false);
    pattern.AddHotColdCount(false, true, 9, 1, false);
    pattern.AddHotColdCount(true, true, -1, 1, false);
    auto& zones = pattern.GetHotColdData(false, true);
    EXPECT_FLOAT_EQ(zones[0], 0.125f);
    EXPECT_FLOAT_EQ(zones[1], 1);
    EXPECT_FLOAT_EQ(zones[2], 1);
    EXPECT_FLOAT_EQ(zones[3], 0) << "nothing came there";
    EXPECT_EQ(pattern.GetHotColdData().size(), 2u);

    record.userPitchHitRate.SetData(1, PitchType::Pitch04, 0.3f);
    record.Reset();
    EXPECT_TRUE(pattern.GetHotColdData().empty());
    EXPECT_FLOAT_EQ(record.userPitchHitRate.GetData(1, PitchType::Pitch04), 0.3f);
    EXPECT_FLOAT_EQ(record.userPitchHitRate.GetData(1, PitchType::Pitch05), 0);
    EXPECT_FLOAT_EQ(record.userPitchHitRate.GetData(2, PitchType::Pitch04), 0);
}

TEST(Uniform, OnlyOwnedOnesAreWorn) {
    User::Uniform uniform;
    uniform.Add(5);
    EXPECT_TRUE(uniform.SetCurrent(Match::GameMode::MyClub, 5));
    EXPECT_FALSE(uniform.SetCurrent(Match::GameMode::MyClub, 6));
    EXPECT_EQ(uniform.GetCurrent(Match::GameMode::MyClub), 5);
    EXPECT_EQ(uniform.GetCurrent(Match::GameMode::Today), 0);
}
