#include "tests/Walk.h"

struct PracticeWalk : Walk {};

TEST_F(PracticeWalk, BothSidesAreTriedFromTheLobby) { EXPECT_TRUE(Play("practice")); }

TEST_F(PracticeWalk, TheBasesStayLoadedWhenTheOrderComesRound) { EXPECT_TRUE(Play("practice-runners")); }

TEST_F(PracticeWalk, ANewcomerIsHelpedInHisFirstMatch) { EXPECT_TRUE(Play("first-match", "--seed 1")); }

TEST_F(PracticeWalk, ANewcomerPlaysBeforeAnythingElse) { EXPECT_TRUE(Play("first-game", "--seed 1")); }

TEST_F(PracticeWalk, NeitherAPersonNorRandomTapsStallAMatch) {
    EXPECT_TRUE(Play("by-hand", "--scene GamePlayScene --seed 1"));
}
