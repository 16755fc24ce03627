#pragma once
#include "facts/match/GameResult.h"
#include "facts/season/schedule/MatchSchedule.h"

class IRecord;

namespace Match {
class DataManager;
class TeamInfo;
}  // namespace Match

namespace MyClub::Season {
struct ScheduleInfo;
class TeamManager;

// A game of the round that is being played.
struct MatchPlay {
    bool IsExitsResult() const { return matchResult.isValid(); }

    Shared<MatchInfo> matchInfo;  // the schedule's
    Match::GameResult matchResult;
    Shared<Match::TeamInfo> awayTeam, homeTeam;  // kept of the player's game only
};

// The round that is being played: its games go through the match one by one, the player's first, and count together
// at its end.
class MatchPlaying {
public:
    bool ApplyNextRound(int round, const MatchInfos& games);  // false when there are none
    // While the round's all-star game is still to be played, that is its only game.
    bool ApplyNextRoundEx(int round, const MatchInfos& games, int allStarProgress);

    bool ApplyMatchStart(Match::DataManager& dataMgr, const ScheduleInfo& info, const TeamManager& teamMgr);
    bool ApplyMatchResult(Match::DataManager& dataMgr);  // false, and nothing changes, when it isn't one of these
    bool ApplyRoundResult(const TeamManager& teamMgr, bool isPennantRace);  // false while a game is left
    bool IsRoundEnd() const;

    int GetHRDerby() const { return MarkOf(&MatchInfo::hrDerbyIndex); }
    int GetAllStar() const { return MarkOf(&MatchInfo::allStarIndex); }
    MatchPlay* FindMatchPlayByTeamID(int teamID);

    bool isAllStar = false;
    int roundNumber = 0;
    std::vector<MatchPlay> roundMatches;
    Shared<IRecord> mvpRecord;  // of the player's game

private:
    int MarkOf(int MatchInfo::*mark) const;
    MatchPlay* NextMatchPlay(int userTeamID);
};
}  // namespace MyClub::Season
