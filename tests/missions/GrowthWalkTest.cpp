#include "facts/missions/MissionType.h"
#include "tests/Walk.h"

struct GrowthMissionsWalk : Walk {
    void Did(MissionType type, int times) {
        Store().Run(
            "INSERT INTO deed (account, type, value, day, count) SELECT id, ?, 0, 1, ? FROM account WHERE id < 1000000",
            +type, times);
    }
};

TEST_F(GrowthMissionsWalk, LeadANewPlayerThroughTheGame) {
    // One inning may well pass without a hit.
    auto playMore = [&] { Did(MissionType::Hit, 1), Did(MissionType::StrikeOut, 3); };
    ASSERT_TRUE(Play("missions/growth-first-day", "", {{"more matches", playMore}}));
    ASSERT_TRUE(Play("missions/growth-club"));
    EXPECT_EQ(Store().Value<int>("SELECT sum(paidSteps) FROM growth"), 13);
}
