/*
 * Plays the gallery walk once, started on the scene ClubGalleryScene.
 */
#include "tests/Walk.h"

struct LaddersWalk : Walk {};

TEST_F(LaddersWalk, EveryScreenCanBeSeen) { EXPECT_TRUE(Play("ladders/gallery", "--scene ClubGalleryScene")); }
