#include "tests/Walk.h"

struct DerbyWalk : Walk {};

TEST_F(DerbyWalk, ADuelIsPlayedByWhatTheScreenShows) {
    EXPECT_TRUE(Play("derby-duel", "--scene GamePlayScene --seed 1"));
}
