#pragma once
#include "foundation/tables/Table.h"

struct TeamGroupData {
    int teamGroupNo = 0;
    int teamNameFullNo = 0, teamNameShortNo = 0;
    int teamMainColorTID = 0, teamSubColorTID = 0, teamSymbolColorTID = 0;
    int teamMainMenuTeamColorID = 0;  // a row of TeamColorTBL
    int teamDivision = 0;

    COLUMNS(teamGroupNo, teamNameFullNo, teamNameShortNo, teamMainColorTID, teamSubColorTID, teamSymbolColorTID,
            teamMainMenuTeamColorID, teamDivision)
};

// The clubs, whatever the season. After them come the sides of the all-star game, which belong to no division.
class TeamGroupTBL : public KeyedTable<TeamGroupTBL, TeamGroupData, &TeamGroupData::teamGroupNo> {
public:
    static Row<Data> GetData(int teamGroupTID) {
        return teamGroupTID < 1 ? nullptr : KeyedTable::GetData(teamGroupTID);
    }
    static std::span<const Data> GetListData();  // the clubs alone
    static std::span<const int> GetLeagueIDs() { return {}; }
    static int GetRandomKey();  // 0 when there are no clubs

    std::string ToString() const override;
};
