#include "tests/Walk.h"

struct RankBreakerGalleryWalk : Walk {};

TEST_F(RankBreakerGalleryWalk, EveryScreenCanBeSeen) {
    EXPECT_TRUE(Play("challenge/gallery", "--scene ClubGalleryScene"));
}
