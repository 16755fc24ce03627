#include "tests/Walk.h"

struct BoardWalk : Walk {};

TEST_F(BoardWalk, AWatchedGameIsTold) { EXPECT_TRUE(Play("board", "--scene GamePlayScene")); }
TEST_F(BoardWalk, ARunnerIsSentHome) { EXPECT_TRUE(Play("run-bases", "--scene GamePlayScene")); }
TEST_F(BoardWalk, AStealerIsThrownOut) { EXPECT_TRUE(Play("catch-stealer", "--scene GamePlayScene")); }
TEST_F(BoardWalk, ABuntAndAStealAreCalledByTheirNames) { EXPECT_TRUE(Play("small-ball", "--scene GamePlayScene")); }
