#include <thread>

#include "tests/Walk.h"

// Players who take part in official cups.
struct OfficialCupsWalk : Walk {
    // The service does its work by its own clock, however fast the game is.
    static void Wait(int milliseconds) { std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds)); }
};

TEST_F(OfficialCupsWalk, EveryScreenCanBeSeen) {
    EXPECT_TRUE(Play("cups/official-gallery", "--scene ClubGalleryScene"));
}

TEST_F(OfficialCupsWalk, ANewcomerIsRankedInTheTryouts) {
    ASSERT_TRUE(Play("steps/new-player"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (30000000)");
    Store().Run("UPDATE account SET exp = 20000 WHERE id = 1");
    EXPECT_TRUE(Play("cups/official", {},
                     {{"the service looks at its clock", [] { Wait(1500); }},
                      {"nobody else looks for a game", [] { Wait(7000); }}}));
}
