#include "runtime/base/Clock.h"
#include "tests/Walk.h"

struct LaddersWalk : Walk {
    // A club that has been placed on the highlight ladder, has met two others, and has players with a record there.
    void PlaceClub() {
        constexpr int season = 124;  // that of 12 May 2026
        auto store = Store();
        store.Run("INSERT INTO openedContents (contents) VALUES (10070000), (10080000)");
        GrowTo(4200);
        store.Run("INSERT OR REPLACE INTO ladderClock (id, season) VALUES (1, ?)", season);
        for (int match = 1; match <= 5; ++match)
            store.Run("INSERT INTO ladderPlacement (account, ladder, match, result) VALUES (1, 4, ?, 0)", match);
        store.Run(
            "INSERT INTO ladderSeason (ladder, season, account, points, win, draw, lose, forfeit, winRow, loseRow,"
            " bestRow) VALUES (4, ?, 1, 1240, 1, 0, 1, 0, 0, 1, 1)",
            season);
        for (int lost = 0; lost < 2; ++lost)
            store.Run(
                "INSERT INTO ladderGame (account, ladder, season, isHome, opponent, opponentTeam, opponentName,"
                " awayScore, homeScore, result, points, played)"
                " SELECT 1, 4, ?, 1, 1000002, team, 'DugoutDan', 3, ?, ?, ?, 46154.4 FROM club",
                season, lost ? 2 : 6, lost, lost ? -18 : 22);
        store.Run(
            "INSERT INTO ladderRecord (account, ladder, season, card, isPitcher, design, counters)"
            " SELECT 1, 4, ?, uid, 0, tid, '2 9 0 3 1 0 1 2 1 2 1 0 0 0 0 0 0 0' FROM card WHERE account > 0",
            season);
    }
};

TEST_F(LaddersWalk, EveryScreenCanBeSeen) { EXPECT_TRUE(Play("ladders/gallery", "--scene ClubGalleryScene")); }

TEST_F(LaddersWalk, AClubLooksRoundAndIsPaidAWeekLater) {
    ASSERT_TRUE(Play("ladders/found"));
    PlaceClub();
    ASSERT_TRUE(Play("ladders/look"));
    Clock::MoveDate(TimeSpan::FromDays(7));
    EXPECT_TRUE(Play("ladders/week-later"));
}

TEST_F(LaddersWalk, ASeasonEndsBeforeThePlayersEyes) {
    ASSERT_TRUE(Play("ladders/found"));
    PlaceClub();
    EXPECT_TRUE(Play("ladders/week-ends"));
}

TEST_F(LaddersWalk, ANewClubSeesHowItWillBePlaced) {
    ASSERT_TRUE(Play("ladders/found"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (10070000), (10080000)");
    GrowTo(4200);
    EXPECT_TRUE(Play("ladders/placement"));
}
