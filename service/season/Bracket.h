#pragma once
#include "service/season/Season.h"

struct SeasonPostSeasonMatchData;

namespace Service::Season {
// One series of the post-season's ladder. It follows from the standings and the games that count, so nothing is kept
// of it.
class Series {
public:
    static Series Current(Session& player, const State& state);  // refused outside of the post-season

    bool Has(int teamTID) const { return firstTID == teamTID || secondTID == teamTID; }
    Game NextGame() const;  // without a score
    void Count(const Game& game);
    int winnerTID() const;  // 0 until it is decided

private:
    Series(const SeasonPostSeasonMatchData& row, int level, int firstTID, int secondTID);

    SeriesType stage;
    int level, winsNeeded;
    int firstTID, secondTID;
    int firstWins, secondWins = 0, played = 0;
};
}  // namespace Service::Season
