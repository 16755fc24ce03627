#include "tests/Walk.h"

namespace {
struct BattingWalk : Walk {};
TEST_F(BattingWalk, ClassicControls) { EXPECT_TRUE(Play("bat", "--scene GamePlayScene")); }
TEST_F(BattingWalk, LatePictures) { EXPECT_TRUE(Play("bat-late", "--scene GamePlayScene")); }
TEST_F(BattingWalk, WhoIsBehindWaitsForTheManAhead) {
    EXPECT_TRUE(Play("steal-behind", "--scene GamePlayScene"));
}
TEST_F(BattingWalk, NewControls) { EXPECT_TRUE(Play("bat-switches", "--scene GamePlayScene")); }
}  // namespace
