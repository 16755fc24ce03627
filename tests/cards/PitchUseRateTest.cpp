/*
 * Checks how the share of each pitch is counted for a player.
 */
#include "cards/PitchUseRate.h"

#include "tests/cards/CardFixture.h"

namespace {
class PitchUseRateTest : public CardTest {};
}  // namespace

TEST_F(PitchUseRateTest, CountsThePitchesHeThrows) {
    using enum PitchType;
    PlayerPitchUseRate rate{*Make({.cardTID = 1})};
    ASSERT_EQ(rate.pitchData.size(), 2);
    EXPECT_EQ(rate.pitchData[1].type, Pitch03);
    EXPECT_EQ(rate.GetPitchUseRate(Pitch01), 0);
    // Pitch02 isn't his and drops out, so 3 of 4 make 75 percent. The later AddPitchType replaces
    // neither the 11 of Pitch01 nor its count.
    for (auto pitch : {Pitch01, Pitch03, Pitch01, Pitch01, Pitch02}) rate.AddPitchCount(pitch);
    rate.AddPitchType(Pitch01, 99);
    EXPECT_EQ(rate.GetPitchUseRate(Pitch01), 75);
    EXPECT_EQ(rate.GetPitchUseRate(Pitch03), 25);
    EXPECT_EQ(rate.GetPitchUseCount(Pitch02), 0);
    EXPECT_EQ(rate.pitchData[0].pitchTID, 11);
}
