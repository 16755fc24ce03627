#include "tests/Walk.h"

struct LobbyWalk : Walk {};

TEST_F(LobbyWalk, EveryButtonLeadsSomewhereAndBack) { EXPECT_TRUE(Play("lobby")); }
