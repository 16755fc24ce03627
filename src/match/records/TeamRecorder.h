#pragma once
#include <deque>

#include "facts/match/GameScoreboard.h"
#include "match/records/PlayerRecorder.h"

class TeamRecord;

namespace Match {
class Team;

// A side's records of a match: its line on the scoreboard, and a recorder for each player.
class TeamRecorder {
public:
    TeamRecorder(Team& team, BaseRecord& line);
    TeamRecorder(const TeamRecorder&) = delete;

    void GameStart(const Team& team);
    void GameEnd();
    void Reset();
    void RefreshRecords();  // the line, from what the players did
    Shared<TeamRecord> GetTeamRecord() const;

    // Orders count from 1: the starter, the first to replace him, and so on.
    PlayerRecorder* GetPitcherByOrder(int order);
    int MaxPitcherOrder() const;
    PlayerRecorder* GetBatterByOrder(int lineup, int order);
    int MaxBatterOrder(int lineup) const;
    PlayerRecorder* FindPlayerRecorder(int cardUID);

    const bool isUser;
    const int userID, teamTID;
    int holdCondition = 0;
    BaseRecord& record;
    std::deque<PlayerRecorder> playerRecorders;  // the batters first
};
}  // namespace Match
