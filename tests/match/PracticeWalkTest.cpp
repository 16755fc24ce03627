#include "tests/Walk.h"

struct PracticeWalk : Walk {};

TEST_F(PracticeWalk, BothSidesAreTriedFromTheLobby) { EXPECT_TRUE(Play("practice")); }
