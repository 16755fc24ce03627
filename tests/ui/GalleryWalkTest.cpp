#include "tests/Walk.h"

struct GalleryWalk : Walk {
    testing::AssertionResult Look(const std::string& walk) { return Play(walk, "--scene GalleryScene"); }
};

TEST_F(GalleryWalk, Controls) { EXPECT_TRUE(Look("gallery")); }
TEST_F(GalleryWalk, Boxes) { EXPECT_TRUE(Look("boxes")); }
TEST_F(GalleryWalk, Players) { EXPECT_TRUE(Play("players", "--scene PlayersScene")); }
TEST_F(GalleryWalk, Poster) { EXPECT_TRUE(Play("poster", "--scene PosterScene")); }
TEST_F(GalleryWalk, Results) { EXPECT_TRUE(Play("results", "--scene ResultsScene")); }

TEST_F(GalleryWalk, OptionsAreKept) {
    ASSERT_TRUE(Look("options"));
    EXPECT_TRUE(Look("options-again"));
}
