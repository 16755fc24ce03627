#include "tests/Soon.h"
#include "tests/Walk.h"

// A new club that may enter the ladders.
struct LadderMatchWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(Play("season/new-club"));
        Store().Run("INSERT INTO openedContents (contents) VALUES (10070000), (10080000)");
        GrowTo(4200);
    }

    void PlaceClub(int ladder) {
        constexpr int season = 124;  // that of 12 May 2026
        auto store = Store();
        store.Run("INSERT OR REPLACE INTO ladderClock (id, season) VALUES (1, ?)", season);
        for (int match = 1; match <= 5; ++match)
            store.Run("INSERT INTO ladderPlacement (account, ladder, match, result) VALUES (1, ?, ?, 0)", ladder,
                      match);
        store.Run(
            "INSERT INTO ladderSeason (ladder, season, account, points, win, draw, lose, forfeit, winRow, loseRow,"
            " bestRow) VALUES (?, ?, 1, 1240, 1, 0, 1, 0, 0, 1, 1)",
            ladder, season);
    }
};

TEST_F(LadderMatchWalk, AMatchThatPlacesTheClubIsPlayed) {
    const auto isBooked = [&] { return Store().Value<int>("SELECT result FROM ladderPlacement") != -1; };
    EXPECT_TRUE(Play("ladders/place", {}, {{"final score", [&] { EXPECT_TRUE(Soon(isBooked)); }}}));
}

TEST_F(LadderMatchWalk, AMatchIsLeftTakenUpAndBookedOnce) {
    PlaceClub(4);
    EXPECT_TRUE(Play("ladders/match"));
    EXPECT_EQ(Store().Value<int>("SELECT win + draw + lose FROM ladderSeason WHERE account = 1"), 3);
}

TEST_F(LadderMatchWalk, WhoStaysAwayForTooLongHasGivenUp) {
    PlaceClub(4);
    EXPECT_TRUE(Play("ladders/forfeit"));
}

TEST_F(LadderMatchWalk, WhoIsAloneMeetsANeighbourOnTheActionLadder) {
    PlaceClub(3);
    GrowTo(9000);
    EXPECT_TRUE(Play("ladders/alone"));
    EXPECT_EQ(Store().Value<int>("SELECT win + draw + lose FROM ladderSeason WHERE account = 1"), 3);
}

// Two people whose clubs have a place on the action ladder.
struct LadderDuelWalk : Walk {
    void SetUp() override {
        constexpr int season = 124;  // that of 12 May 2026
        ASSERT_TRUE(PlayTogether("season/new-club", "season/new-club"));
        auto store = Store();
        GrowTo(9000);
        store.Run("INSERT OR REPLACE INTO ladderClock (id, season) VALUES (1, ?)", season);
        for (int account : {1, 2}) {
            for (int match = 1; match <= 5; ++match)
                store.Run("INSERT INTO ladderPlacement (account, ladder, match, result) VALUES (?, 3, ?, 0)", account,
                          match);
            store.Run(
                "INSERT INTO ladderSeason (ladder, season, account, points, win, draw, lose, forfeit, winRow,"
                " loseRow, bestRow) VALUES (3, ?, ?, 1240, 0, 0, 0, 0, 0, 0, 0)",
                season, account);
        }
    }
};

TEST_F(LadderDuelWalk, AMatchIsPlayedAndBookedForBoth) {
    ASSERT_TRUE(PlayTogether("ladders/duel", "ladders/duel-guest"));
    EXPECT_EQ(Store().Value<int>("SELECT sum(win + draw + lose) FROM ladderSeason WHERE ladder = 3 AND account < 3"),
              2);
}
