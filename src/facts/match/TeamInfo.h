#pragma once
#include <algorithm>
#include <array>
#include <string>
#include <vector>

#include "cards/teamdeck/TeamDeckData.h"
#include "facts/match/FieldType.h"
#include "facts/match/LineupData.h"
#include "runtime/object/Shared.h"

class PlayerBase;

namespace Match {
// A team as it enters a match: who plays it, what it wears, and who stands where. Its cards are its own:
// nothing of the match reaches those that people have.
class TeamInfo {
public:
    int uniformTID() const { return fieldType == FieldType::Away ? awayUniformTID : homeUniformTID; }
    Shared<PlayerBase> startPitcher() const { return GetLineupPitcher(starter); }
    int startPitcherUID() const;

    Shared<PlayerBase> GetLineupPitcher(int slot) const;
    Shared<PlayerBase> GetLineupBatter(int slot) const;
    std::array<Shared<PlayerBase>, pitcherCount> GetLineupPitchers() const;  // by slot
    std::array<Shared<PlayerBase>, batterCount> GetLineupBatters() const;
    Shared<PlayerBase> FindPlayer(int cardTID) const;
    const TeamDeckData* FindTeamDeck(int slotNum) const;
    int GetLineupTotalOverall(bool isPitcher) const;
    int GetLineupTotalOverall() const { return (GetLineupTotalOverall(true) + GetLineupTotalOverall(false)) / 2; }

    bool myTeam = false;  // the player's, on this machine
    int userCode = 0;     // its owner: an account, or a team of the computer. No two of a match are the same
    int userEmblemTID = 0;
    FieldType fieldType{};
    std::string teamName;
    int teamTID = 0, teamGroupTID = 0;
    std::vector<Shared<PlayerBase>> players;  // some places may be empty
    int starter = 0;                          // the place of the pitcher who begins
    int teamUniformTID = 0;
    int awayUniformTID = 0, homeUniformTID = 0;
    int countryCode = 0;
    std::vector<TeamDeckData> teamDeckDatas;
};

// The two teams of a match.
class TeamManager {
public:
    void AddTeam(Shared<TeamInfo> team);  // takes the place of one with its userCode
    void RemoveTeam(int userCode);
    void Cleanup() { gameTeams.clear(); }

    // None, or 0, for a team that isn't there.
    Shared<TeamInfo> GetTeam(FieldType side) const { return Find(&TeamInfo::fieldType, side); }
    Shared<TeamInfo> GetTeam(int userCode) const { return Find(&TeamInfo::userCode, userCode); }
    Shared<TeamInfo> awayTeam() const { return GetTeam(FieldType::Away); }
    Shared<TeamInfo> homeTeam() const { return GetTeam(FieldType::Home); }
    Shared<TeamInfo> GetUserTeam() const { return Find(&TeamInfo::myTeam, true); }
    Shared<TeamInfo> GetAITeam() const { return Find(&TeamInfo::myTeam, false); }
    int awayTeamTID() const { return awayTeam() ? awayTeam()->teamTID : 0; }
    int homeTeamTID() const { return homeTeam() ? homeTeam()->teamTID : 0; }
    bool IsUserTeam(int teamTID) const { return GetUserTeam() && GetUserTeam()->teamTID == teamTID; }

    std::vector<Shared<TeamInfo>> gameTeams;

private:
    template <class Value>
    Shared<TeamInfo> Find(Value TeamInfo::*field, Value value) const {
        auto found = std::ranges::find_if(gameTeams, [&](auto& team) { return (*team).*field == value; });
        return found == gameTeams.end() ? nullptr : *found;
    }
};
}  // namespace Match
