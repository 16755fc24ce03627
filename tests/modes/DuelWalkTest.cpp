#include "tests/Walk.h"

// Two friends, each with a game of his own.
struct DuelWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(PlayTogether("steps/new-player", "steps/new-player"));
        Store().Run("INSERT INTO friendship (account, friend) VALUES (1, 2), (2, 1)");
    }
};

TEST_F(DuelWalk, StrangersMeetInASearch) { EXPECT_TRUE(PlayTogether("duels/search", "duels/found")); }
TEST_F(DuelWalk, AFriendIsInvited) { EXPECT_TRUE(PlayTogether("duels/invite", "duels/invited")); }

struct LonelyWalk : Walk {};
TEST_F(LonelyWalk, TheSearchEndsWithAWayToPlay) {
    ASSERT_TRUE(Play("steps/new-player"));
    EXPECT_TRUE(Play("duels/alone"));
}
