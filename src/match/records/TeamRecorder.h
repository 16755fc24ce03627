#pragma once
#include <vector>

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

    const bool isUser;
    const int userID, teamTID;
    int holdCondition = 0;
    BaseRecord& record;
    std::vector<PlayerRecorder> playerRecorders;  // the batters first; the players know theirs, so none ever moves
    std::vector<PlayerRecorder*> pitchers;        // as they came in, the starter first
};
}  // namespace Match
