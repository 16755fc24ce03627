#pragma once
#include "match/data/DataManager.h"
#include "match/data/xPlayerData.h"

namespace Match {
// A side as a mode or the service describes it before the match.
struct xTeamLoadData {
    int userID = 0, emblemTID = 0;
    int teamTID = 0;
    std::string teamName;  // the club's when it is empty
    bool isUserTeam = false;
    int teamUniformTID = 0;  // 0 for what the team wears anyway
    int starter = 0;
    std::vector<xPlayerData> players;
};

// What a mode fills to describe a match: its settings and both sides.
class DataLoader : public SetInfo {
public:
    static xTeamLoadData MakeTeamLoadData(const TeamInfo& team);
    // In place of the settings and teams it had. False when a side is unknown, or has nobody to begin on the mound.
    bool ApplyMatchData(DataManager& dataMgr) const;

    xTeamLoadData awayTeamData, homeTeamData;
};
}  // namespace Match
