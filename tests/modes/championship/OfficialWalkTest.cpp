#include "tests/Walk.h"

// Players who take part in official cups.
struct OfficialCupsWalk : Walk {};

TEST_F(OfficialCupsWalk, EveryScreenCanBeSeen) {
    EXPECT_TRUE(Play("cups/official-gallery", "--scene ClubGalleryScene"));
}
