#include "tests/Walk.h"

struct PracticeWalk : Walk {};

TEST_F(PracticeWalk, BothSidesAreTriedFromTheLobby) { EXPECT_TRUE(Play("practice")); }

TEST_F(PracticeWalk, TheBasesStayLoadedWhenTheOrderComesRound) { EXPECT_TRUE(Play("practice-runners")); }

TEST_F(PracticeWalk, NeitherAPersonNorRandomTapsStallAMatch) {
    EXPECT_TRUE(Play("by-hand", "--scene GamePlayScene --seed 1"));
}
