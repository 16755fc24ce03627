#include "tests/Walk.h"

struct ChallengeGalleryWalk : Walk {};

TEST_F(ChallengeGalleryWalk, EveryScreenCanBeSeen) {
    EXPECT_TRUE(Play("challenge/gallery", "--scene ClubGalleryScene"));
}
