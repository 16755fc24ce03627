#include "tests/Walk.h"

struct RecordsWalk : Walk {};

TEST_F(RecordsWalk, AProfileShowsWhatItsAccountHasPlayed) {
    ASSERT_TRUE(Play("records-empty"));
    auto store = Store();
    for (const char* played : {
             "UPDATE account SET exp = 6000, giftedLevel = 50 WHERE id = 1",
             "INSERT INTO achievement (account, category, paidSteps) VALUES (1, 1, 3), (1, 2, 2)",
             "INSERT OR REPLACE INTO club (account, team, cardMax) VALUES (1, 201901, 100)",
             "INSERT OR REPLACE INTO clubStanding (account, overall, seasonLevel, seasonSeries, round, rank, "
             "isPostSeason, win, "
             "draw, lose) VALUES (1, 87, 3, 1, 41, 2, 0, 25, 1, 14)",
             "INSERT INTO ladderSeason SELECT 3, season, 1, 3240, 61, 2, 20, 0, 0, 0, 5 FROM ladderClock",
             "INSERT INTO ladderSeason SELECT 4, season, 1, 1180, 9, 0, 11, 0, 0, 0, 2 FROM ladderClock",
             "INSERT INTO quickMatchTally (account, opponent, win, draw, lose) VALUES (1, 0, 3, 1, 1), (1, 2, 12, 0, "
             "19)",
             "INSERT INTO playPath (account, play, isPitcher, toLeft, toCenter, toRight) VALUES (1, 0, 0, 3, 1, 0), "
             "(1, 0, 1, 2, 5, 3), (1, 3, 0, 1, 2, 7)",
             "INSERT INTO playZone (account, play, isPitcher, isLeft, location, balls, hits) VALUES (1, 0, 0, 1, 0, 2, "
             "1), (1, 0, 0, 0, 0, 2, 0), (1, 0, 0, 0, 1, 9, 3),"
             " (1, 0, 0, 0, 3, 7, 1), (1, 0, 0, 1, 4, 5, 4), (1, 0, 0, 0, 4, 12, 7), (1, 0, 0, 1, 5, 3, 1),"
             " (1, 0, 0, 0, 7, 10, 4), (1, 0, 0, 0, 8, 11, 1)",
         })
        store.Run(played);
    EXPECT_TRUE(Play("records-filled"));
}

TEST_F(RecordsWalk, AMasteryIsLearnedForgottenAndKept) {
    ASSERT_TRUE(Play("steps/new-player"));
    GrowTo(4200);  // level 10
    ASSERT_TRUE(Play("mastery"));
    Store().Run("DELETE FROM wallet");
    EXPECT_TRUE(Play("mastery-again"));
}
