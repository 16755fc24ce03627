#include "tests/Walk.h"

struct LobbyWalk : Walk {};

TEST_F(LobbyWalk, EveryButtonLeadsSomewhereAndBack) { EXPECT_TRUE(Play("lobby")); }
TEST_F(LobbyWalk, TheHomeMenuOpensAwayFromHome) { EXPECT_TRUE(Play("home-menu", "--scene GalleryScene")); }
TEST_F(LobbyWalk, SmallControlsNewsAndTheLogAnswer) { EXPECT_TRUE(Play("styles", "--scene GalleryScene")); }

TEST_F(LobbyWalk, TheBackKeyLeadsHomeFromEverywhere) {
    ASSERT_TRUE(Play("club/found"));
    GrowTo(20000);  // every mode is open
    EXPECT_TRUE(Play("home"));
}
