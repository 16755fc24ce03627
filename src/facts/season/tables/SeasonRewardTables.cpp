/*
 * Registers the reward tables and blends the gold of a game by hand from two of their rows.
 */
#include "facts/season/tables/SeasonRewardTables.h"

#include <algorithm>
#include <cmath>

#include "foundation/tables/TableRegister.h"

TABLE(SeasonResultGameTBL)
TABLE(SeasonGameRewardTBL)
TABLE(SeasonPennantRaceRewardTBL)
TABLE(SeasonPostSeasonRewardTBL)
TABLE(SeasonWinFirstRewardTBL)
TABLE(SeasonPlayerRewardTBL)

int SeasonResultGameTBL::GoldByHand(int level, int winLose, int ballsInPlay) {
    constexpr double wholeGame = 25;  // who only bats, or only pitches, has as many
    auto own = GetData(level, Data::byHand, winLose), watched = GetData(level, Data::simulated, winLose);
    if (!own || !watched) return 0;
    // With 100 for watched and 200 for own, 10 balls in play give 140, and 25 or more give 200.
    return int(std::lerp(watched->goldValue, own->goldValue, std::clamp(ballsInPlay / wholeGame, 0.0, 1.0)));
}
