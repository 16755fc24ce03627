#pragma once
#include <optional>

#include "cards/records/TeamRecord.h"
#include "cards/records/TeamTotalRecord.h"
#include "facts/season/SeriesType.h"
#include "facts/season/league/RankingRules.h"

class PlayerBase;
class Roster;

namespace MyClub::Season {
struct OtherRecord {
    void Result(int deltaScore) { ++(deltaScore > 0 ? winCount : deltaScore < 0 ? loseCount : drawCount); }
    int gameCount() const { return winCount + loseCount + drawCount; }

    int winCount = 0, loseCount = 0, drawCount = 0;
};

// What a team's players did, over many games.
class TeamRecordInfo : public TeamRecord {
public:
    TeamRecordInfo(int teamTID, bool isUser) : TeamRecord(teamTID, teamTID, isUser), totalRecord(teamTID, teamTID) {}

    // With a roster only the cards that are in it keep their share; the team's total has everybody's.
    void ApplyGameRecord(const TeamRecord& game, const Roster* roster);

    OtherRecord otherRecord;  // the player's games against this team, as he sees them
    TeamTotalRecord totalRecord;
};

// One of the ten clubs of a season.
class Team {
public:
    Team(int teamTID, Shared<Roster> roster, bool isUserTeam, int level);

    int ranking() const { return rankInfo->ranking; }
    void SetStarter(int index) { starter = index % MaxStarter; }
    void SetStarterFromRankInfo() { SetStarter(rankInfo->gameCount()); }
    void ApplyPennantGame(const TeamRecord& game, int deltaScore);
    void ApplyPostSeasonGame(const TeamRecord& game);
    // Its figures of this season: those of the pennant race, if its level has one.
    TeamRecordInfo& seasonRecords() { return hasPennantRace ? recordInfo : recordInfoPS; }
    const TeamRecordInfo& seasonRecords() const { return hasPennantRace ? recordInfo : recordInfoPS; }

    int teamTID, teamGroupTID;
    Shared<Roster> teamRoster;  // the player's team plays with his club's own
    bool isUserTeam;
    bool hasPennantRace;
    int starter = 0;  // whose turn it is
    int seedNo = 0;   // in the post-season
    Shared<TeamRankInfo> rankInfo;
    TeamRecordInfo recordInfo, recordInfoPS;
    // Of all his seasons, for the player's team, once the service has told them.
    std::optional<TeamTotalRecord> totalRecord;
    std::optional<OtherRecord> totalResult;
    std::array<int, 3> teamDeckTIDs{};  // of a team of the computer

private:
    const Roster* ownCards() const { return isUserTeam ? teamRoster.get() : nullptr; }
};

class TeamManager {
public:
    void Clear() { teams.clear(); }
    void AddTeam(Shared<Team> team);  // not a second one of its id

    // None where there is no such team or card.
    Shared<Team> FindTeam(int teamTID) const { return Find(&Team::teamTID, teamTID); }
    Shared<Team> FindTeamBySeedNo(int seedNo) const { return Find(&Team::seedNo, seedNo); }
    Shared<Team> GetUserTeam() const { return Find(&Team::isUserTeam, true); }
    Shared<PlayerBase> FindPlayer(int teamTID, int cardUID) const;
    Shared<Team> FindTeamOfPlayer(int cardUID) const;

    void ResetStamina() const;

    std::vector<Shared<Team>> teams;

private:
    template <class Field, class Value>
    Shared<Team> Find(Field field, Value value) const {
        auto found = std::ranges::find_if(teams, [&](auto& team) { return std::invoke(field, *team) == value; });
        return found == teams.end() ? nullptr : *found;
    }
};
}  // namespace MyClub::Season
