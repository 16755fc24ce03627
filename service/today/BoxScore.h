#pragma once
#include "facts/today/PlayerLines.h"
#include "service/today/League.h"

// What everybody did in a game of the league. The lines of a club add up to what the game says of it; its relievers
// have none, since nobody can pick them.
namespace Service::League {
struct BoxLine {
    int playerTID = 0;
    int points = 0;                                             // as TodayModePickPointTBL counts
    std::optional<Today::YesterdayPitcherRecord> pitcher = {};  // of the one who began
    Today::YesterdayBatterRecord batter = {};                   // of everybody else
};
std::vector<BoxLine> BoxScore(const Game& game);  // of one that was played

const std::vector<BoxLine>& BoxScores(int day);  // of all games of a day that is over
}  // namespace Service::League
