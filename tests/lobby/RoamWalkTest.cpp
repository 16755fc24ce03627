#include "tests/Walk.h"

namespace {
struct RoamWalk : Walk {};
}  // namespace

TEST_F(RoamWalk, NobodyFindsAFaultByTouchingEverything) {
    ASSERT_TRUE(Play("club/found"));
    Store().Run("UPDATE account SET exp = 20000 WHERE id = 1");  // every mode is open
    Store().Run("UPDATE wallet SET amount = 20000000");
    EXPECT_TRUE(Play("roam"));
}
