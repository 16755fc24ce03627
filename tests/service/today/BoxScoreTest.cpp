#include "service/today/BoxScore.h"

#include <gtest/gtest.h>

#include <numeric>

#include "foundation/tables/TableRegister.h"

using namespace Service::League;

struct BoxScores : testing::Test {
    static void SetUpTestSuite() {
        for (ITable* table : TableRegister::Known()) table->Initialize();
    }
};

// Whoever adds up the players gets what the board says.
TEST_F(BoxScores, AddUpToTheGame) {
    int games = 0, homeruns = 0, wins = 0;
    for (int day = 0; day < 60; ++day) {
        const DateTime date = DateTime::Of(2026, 4, 1) + TimeSpan::FromDays(day);
        for (auto& game : Games(date, date + TimeSpan::FromDays(1))) {
            if (game.isCalledOff()) continue;
            const auto lines = BoxScore(game);
            ASSERT_EQ(lines.size(), 20);
            for (size_t side : {0, 1}) {
                const auto& team = game.lines[side];
                int hits = 0, runs = 0, walks = 0, errors = 0, battedIn = 0;
                for (auto& line : std::span(lines).subspan(side * 10 + 1, 9)) {
                    const auto& batter = line.batter;
                    EXPECT_EQ(batter.pa, batter.ab + batter.bb);
                    EXPECT_GE(batter.ab, batter.h1 + batter.h2 + batter.h3 + batter.hr + batter.kk);
                    EXPECT_GE(batter.run, batter.hr);
                    hits += batter.h1 + batter.h2 + batter.h3 + batter.hr;
                    runs += batter.run;
                    walks += batter.bb;
                    errors += batter.err;
                    battedIn += batter.rbi;
                    homeruns += batter.hr;
                }
                EXPECT_EQ(hits, team.hits) << game.key;
                EXPECT_EQ(runs, team.runs()) << game.key;
                EXPECT_EQ(walks, team.walks) << game.key;
                EXPECT_EQ(errors, team.errors) << game.key;
                EXPECT_LE(battedIn, runs) << game.key;

                const auto& pitcher = *lines[side * 10].pitcher;
                const auto& faced = game.lines[!side].innings;
                EXPECT_EQ(pitcher.r, std::accumulate(faced.begin(), faced.begin() + pitcher.inn2 / 3, 0)) << game.key;
                EXPECT_TRUE(pitcher.wls != "W" || game.winner() == game.clubs[side]) << game.key;
                wins += pitcher.wls == "W";
            }
            ++games;
        }
    }
    EXPECT_NEAR(double(homeruns) / games, 2, 0.8);
    EXPECT_NEAR(double(wins) / games, 0.6, 0.25);
}
