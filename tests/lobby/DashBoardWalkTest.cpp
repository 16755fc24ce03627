#include "runtime/base/Clock.h"
#include "tests/Walk.h"

struct DashBoardWalk : Walk {};

TEST_F(DashBoardWalk, WhatIsClosedSaysSo) {
    ASSERT_TRUE(Play("dashboard-new"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (30000000), (40000000), (50000000)");
    Store().Run("INSERT INTO closedContents (contents, reason) VALUES (20000000, 'Back at noon')");
    EXPECT_TRUE(Play("locks"));
}

TEST_F(DashBoardWalk, EveryBookMarkShowsItsPage) {
    ASSERT_TRUE(Play("arrive"));
    // The neighbours move in when they are first asked for.
    Store().Run(
        "CREATE VIEW everybody AS WITH ids(id) AS (VALUES (1), (1000001) UNION SELECT id + 1 FROM ids"
        " WHERE id BETWEEN 1000001 AND 1000030) SELECT id FROM ids");
    for (auto sql :
         {"INSERT INTO openedContents (contents) VALUES (10070000), (10080000), (10060000), (20000000), (30000000), "
          "(40000000), (90050000)",
          "UPDATE account SET exp = 9000, giftedLevel = 50 WHERE id = 1",
          "INSERT INTO achievement (account, category, paidSteps) VALUES (1, 1, 3), (1, 2, 2)",
          "INSERT INTO quickMatchTally (account, opponent, win, draw, lose) VALUES (1, 0, 3, 1, 1), (1, 2, 12, 0, 19)",
          "INSERT INTO playPath SELECT id, 0, 1, 2, 5, 3 FROM everybody",
          "INSERT INTO playPath SELECT id, 3, 1, 1, 2, 7 FROM everybody",
          "INSERT OR REPLACE INTO club (account, team, cardMax) SELECT id, 201903, 100 FROM everybody WHERE id > 1",
          "INSERT OR REPLACE INTO clubStanding SELECT id, 87, 3, 1, 41, 2, 0, 25, 1, 14 FROM everybody",
          "INSERT INTO ladderSeason SELECT 3, season, 1, 3240, 61, 2, 20, 0, 0, 0, 5 FROM ladderClock",
          "INSERT INTO ladderPlacement (account, ladder, match, result)"
          " VALUES (1, 3, 1, 0), (1, 3, 2, 0), (1, 3, 3, 0), (1, 3, 4, 0), (1, 3, 5, 0)",
          "INSERT INTO hotTime (type, rate, ends) VALUES (1, 2, unixepoch() + 6000)",
          "INSERT INTO championshipStanding (account, official, name, state, starts, ends, entry, joined, isSkipped, "
          "rank, points, games, reached, round) VALUES"
          " (1, 1, 'Lantern Cup', 6, 46088, 46095, 4, 340, 0, 12, 90, 10, 4, 6)"})
        Store().Run(sql);
    ASSERT_TRUE(Play("dashboard"));
    Store().Run("INSERT INTO club (account, team, cardMax) VALUES (1, 201903, 100)");
    EXPECT_TRUE(Play("hot-time"));
}

TEST_F(DashBoardWalk, OpensByItselfAfterAWeekUnlessItWasToldNotTo) {
    ASSERT_TRUE(Play("arrive"));
    Clock::SetUtcNow(Clock::UtcNow() + TimeSpan::FromDays(7));
    ASSERT_TRUE(Play("dashboard-by-itself"));
    EXPECT_TRUE(Play("dashboard-not-today"));
}
