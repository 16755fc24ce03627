#pragma once
#include "facts/match/DataManager.h"

namespace Match {
// A side as a mode or the service describes it before the match.
struct xTeamLoadData {
    int userID = 0, emblemTID = 0;
    int teamTID = 0;
    std::string teamName;  // the club's when it is empty
    bool isUserTeam = false;
    int teamUniformTID = 0;  // these three are 0 for what the team wears anyway
    int awayUniformTID = 0, homeUniformTID = 0;
    int starter = 0;
    int countryCode = 0;
    std::vector<TeamDeckData> teamDecks;
    std::vector<xPlayerData> players;
};

struct xTeamRecentRecord : RecentRecordData {
    double date = 0;  // as DateTime::FromOle reads it
};

// What a mode fills to describe a match: its settings and both sides.
class DataLoader : public SetInfo {
public:
    DataLoader();

    static xTeamLoadData MakeTeamLoadData(const TeamInfo& team);
    static xPlayerData MakePlayerData(PlayerBase& card);
    // With all that his club has made of him, but for the decks: those belong to his side.
    static xPlayerData MakeClubPlayerData(PlayerBase& card);
    // In place of the settings and teams it had. False when a side is unknown, or has nobody to begin on the mound.
    bool ApplyMatchData(DataManager& dataMgr) const;

    xTeamLoadData awayTeamData, homeTeamData;
    std::vector<xTeamRecentRecord> awayRecord, homeRecord;
};
}  // namespace Match
