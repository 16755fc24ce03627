#include "facts/missions/MissionType.h"
#include "tests/Walk.h"

struct AchievementsWalk : Walk {};

TEST_F(AchievementsWalk, StepsArePaidOnceAndRecordsShowTheirHolders) {
    using enum MissionType;
    ASSERT_TRUE(Play("steps/new-player"));
    GrowTo(600);  // achievements open at level 2
    for (auto [type, count] : {std::pair(Hit, 250), {PlayMatch, 12}, {HomeRun, 200}})
        Store().Run("INSERT INTO deed (account, type, value, day, count) VALUES (1, ?, 1, 1, ?)", +type, count);
    auto sum = [&](const char* of) { return Store().Value<int>(of).value_or(0); };
    auto letters = [&] { return sum("SELECT count(*) FROM letter WHERE account = 1"); };
    auto gems = [&] { return sum("SELECT sum(amount) FROM wallet WHERE account = 1 AND type = 1"); };
    const int gemsBefore = gems();
    ASSERT_TRUE(Play("missions/achievements"));
    EXPECT_EQ(gems() - gemsBefore, 15) << "for the second step";
    EXPECT_TRUE(Play("missions/achievements-again"));
    EXPECT_EQ(gems() - gemsBefore, 70);
    EXPECT_EQ(letters(), 0) << "the game opens them by itself, and the day's gift with them";
}
