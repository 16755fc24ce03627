#include "facts/missions/MissionType.h"
#include "service/social/Mail.h"
#include "tests/Walk.h"

struct AchievementsWalk : Walk {};

TEST_F(AchievementsWalk, StepsArePaidOnceByMailAndRecordsShowTheirHolders) {
    using enum MissionType;
    ASSERT_TRUE(Play("steps/new-player"));
    GrowTo(600);  // achievements open at level 2
    for (auto [type, count] : {std::pair(Hit, 250), {PlayMatch, 12}, {HomeRun, 200}})
        Store().Run("INSERT INTO deed (account, type, value, day, count) VALUES (1, ?, 1, 1, ?)", +type, count);
    auto letters = [&] {
        return Store().Value<int>("SELECT count(*) FROM letter WHERE account = 1 AND type = ?",
                                  int(Service::Mail::From::Achievement));
    };
    ASSERT_TRUE(Play("missions/achievements"));
    EXPECT_EQ(letters(), 2) << "one with gold for both steps, one with gems";
    EXPECT_TRUE(Play("missions/achievements-again"));
    EXPECT_EQ(letters(), 2);
}
