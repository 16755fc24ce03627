#include "tests/Walk.h"

struct ClubWalk : Walk {};

TEST_F(ClubWalk, IsFoundedArrangedAndKept) {
    ASSERT_TRUE(Play("club/found"));
    // Six batters of other teams.
    for (int design : {1176191, 1104190, 1050200, 1210200, 1084200, 1476200})
        Store().Run("INSERT INTO card (account, tid, isTradeable) SELECT account, ?, 1 FROM club", design);
    ASSERT_TRUE(Play("club/team"));
    ASSERT_TRUE(Play("club/team-again"));
}
