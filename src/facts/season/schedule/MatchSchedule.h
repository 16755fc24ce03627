#pragma once
#include <vector>

#include "runtime/object/Shared.h"

namespace MyClub::Season {
// A game of the schedule.
struct MatchInfo {
    int gameNo() const { return roundNumber * 100 + roundMatch; }
    bool Has(int teamID) const { return awayTeamID == teamID || homeTeamID == teamID; }
    int GetTeamScoreByTeamTID(int teamID) const;  // -1 for a team that isn't in it
    void Result(int awayScore, int homeScore);
    void ResultEx(int awayPitcher, int homePitcher) {
        awayPitcherUID = awayPitcher;
        homePitcherUID = homePitcher;
    }

    int roundNumber = 0, roundMatch = 0;  // from 1; all games of a series have the series' number
    int awayTeamID = 0, homeTeamID = 0;   // of a side that a series still waits for, its key
    bool isUserMatch = false;
    int hrDerbyIndex = 0, allStarIndex = 0;
    int userMatchNo = 0;  // counts the player's games, from 1
    int awayTeamScore = 0, homeTeamScore = 0;
    int awayPitcherUID = 0, homePitcherUID = 0;  // the designs of those who began
    bool isMatchEnd = false;
};
using MatchInfos = std::vector<Shared<MatchInfo>>;

// The games of the pennant race, or of one series, in the order of their rounds.
class MatchSchedule {
public:
    void Add(const MatchInfo& game);
    void AdjustMatchNo();
    int matchCount() const { return int(matchInfos.size()); }

    // None where there is no such game.
    Shared<MatchInfo> Find(int round, int awayTeamID, int homeTeamID) const;
    Shared<MatchInfo> GetRoundMatch(int round, int teamID) const;
    Shared<MatchInfo> GetRoundUserMatch(int round) const;
    MatchInfos GatherRoundMatches(int round) const;

    MatchInfos matchInfos;
    int maxRoundNo = 0;
};
}  // namespace MyClub::Season
