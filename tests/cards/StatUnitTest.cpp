/*
 * Checks how a set of ratings turns pairs of detail values into main ratings and how it reports
 * changes through a pointer.
 */
#include "cards/StatUnit.h"

#include "tests/cards/CardFixture.h"

TEST(StatUnit, AMainRatingIsTheMeanOfItsPair) {
    StatUnit unit;
    unit.Set(PlayerDetailStat::B_ContactHit, 7);
    unit.Set(PlayerDetailStat::B_BatControl, 8);
    EXPECT_EQ(unit.Get(PlayerStat::B_Contact), 7);
    unit.Set(PlayerDetailStat::P_Balance, -3);
    // P_PitchControl is paired with P_Balance, so this is (0 - 3) / 2.
    EXPECT_EQ(unit.CalcStat(PlayerDetailStat::P_PitchControl), -1) << "cut towards 0";
    EXPECT_EQ(unit.Get(PlayerStat::Max), 0);
    EXPECT_EQ(unit.Get(PlayerDetailStat::Max), -1);
    EXPECT_EQ(unit.CalcStat(PlayerDetailStat::R_Speed), -1) << "belongs to none";
}

TEST(StatUnit, PitchesAndEmptyPlaces) {
    StatUnit unit;
    unit.pitchStats[0] = {11, {5, 6}};
    // Pitch number 0 marks an empty place, so its 40s don't count. Pitch03 sums -4 + 1 and stays
    // -3.
    unit.pitchStats[1] = {0, {40, 40}};
    unit.pitchStats[2] = {12, {-4, 1}};
    EXPECT_EQ(unit.Get(PitchType::Pitch01), 5);
    EXPECT_EQ(unit.Get(PitchType::Pitch02), 0) << "there is no pitch";
    EXPECT_EQ(unit.Get(PitchType::Pitch03), -3) << "below 0 it isn't halved";
    EXPECT_EQ(unit.Get(PitchType::Max), -1);

    // Set changes the first pitch and leaves the third at 1; Add reaches both and passes over the
    // empty place.
    unit.Set(PitchStatType::Velocity, 50);
    EXPECT_EQ(unit.pitchStats[0].velocity(), 50);
    EXPECT_EQ(unit.pitchStats[2].velocity(), 1);
    unit.Add(PitchStatType::Velocity, 5);
    EXPECT_EQ(unit.pitchStats[0].velocity(), 55);
    EXPECT_EQ(unit.pitchStats[1].velocity(), 40);
    EXPECT_EQ(unit.pitchStats[2].velocity(), 6);
}

TEST(StatUnit, ChangesMarkTheOwnerOfTheUnitOnly) {
    bool isChanged = false;
    // Reading the mark clears it, so each check sees only the steps since the last one.
    auto changed = [&] { return std::exchange(isChanged, false); };
    StatUnit unit;
    unit.changeMark = &isChanged;
    unit.Add(PlayerDetailStat::R_Speed, 3);
    EXPECT_TRUE(changed());
    StatUnit copy = unit;
    copy.Set(1);
    EXPECT_FALSE(changed());
    // This counts as a change of unit, the object it is called on.
    unit.CopyTo(copy);
    EXPECT_TRUE(changed());
    unit.Set(PlayerDetailStat::R_Speed, 9);
    EXPECT_TRUE(changed()) << "it is still the same owner's";
}
