#include "tests/Walk.h"

// Two friends, each with a game of his own.
struct VersusWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(PlayTogether("steps/new-player", "steps/new-player"));
        Store().Run("INSERT INTO friendship (account, friend) VALUES (1, 2), (2, 1)");
    }
};

TEST_F(VersusWalk, StrangersMeetInASearch) { EXPECT_TRUE(PlayTogether("versus/search", "versus/found")); }
TEST_F(VersusWalk, AFriendIsInvited) { EXPECT_TRUE(PlayTogether("versus/invite", "versus/invited")); }

struct LonelyWalk : Walk {};
TEST_F(LonelyWalk, TheSearchEndsWithAWayToPlay) {
    ASSERT_TRUE(Play("steps/new-player"));
    EXPECT_TRUE(Play("versus/alone"));
}
