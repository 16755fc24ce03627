/*
 * Drives the season's goals screen and its gallery through whole walks. The first walk starts a
 * season and rewrites its goals in the store before the screen is opened, so that the goals on
 * show are known ones.
 */
#include "tests/Walk.h"

struct SeasonGoalsWalk : Walk {};

TEST_F(SeasonGoalsWalk, GoalsAreShownAndCounted) {
    constexpr int team = 1, record = 2, player = 3, fiveRuns = 101, tenHits = 102, strikeouts = 105,
                  crossThePlate = 116;
    ASSERT_TRUE(Play("season/start", "--seed 1"));
    Store().Run("UPDATE playMission SET mission = ? WHERE kind = ?", fiveRuns, team);
    Store().Run("UPDATE playMission SET mission = ? WHERE kind = ?", tenHits, record);
    // With iif a player goal in slot 0 becomes crossThePlate, and one in another slot strikeouts.
    Store().Run("UPDATE playMission SET mission = iif(slot, ?, ?) WHERE kind = ?", strikeouts, crossThePlate, player);
    // The lead-off man
    Store().Run(
        "UPDATE playMission SET card = (SELECT uid FROM card WHERE list = 1 AND slot = 0 AND position NOT IN (1, 10, "
        "11, 12)) WHERE mission = ?",
        crossThePlate);
    ASSERT_TRUE(Play("season/goals", "--seed 1"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM playMission WHERE isSettled"), 0);
}

TEST_F(SeasonGoalsWalk, TheGalleryHasTheOtherDisplays) {
    EXPECT_TRUE(Play("season/goals-gallery", "--scene ClubGalleryScene"));
}
