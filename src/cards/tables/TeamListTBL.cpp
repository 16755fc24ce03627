/*
 * Indexes the teams by club and by year while they are added, and answers searches from these
 * indexes. Beside them it keeps one team for each club, the latest.
 */
#include "cards/tables/TeamListTBL.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"

TABLE(TeamListTBL)

void TeamListTBL::AddData(const Data& row) {
    KeyedTable::AddData(row);
    groups.Add(row.teamGroupTID, row);
    years.Add(row.year(), row);
    auto last = GetDataByTeamGroupTID(row.teamGroupTID);
    // teamTID begins with the year, so the highest is the latest season: 202401 replaces 202301,
    // in whatever order the rows come.
    if (!last || last->teamTID < row.teamTID) dicTeamGroupTID.Set(row.teamGroupTID, row);
}

void TeamListTBL::Destroy() {
    KeyedTable::Destroy();
    // The indexes must go along with the rows they were made from.
    dicTeamGroupTID.Clear();
    groups.Clear();
    years.Clear();
}

Row<TeamListData> TeamListTBL::GetDataByYear(int teamGroupTID, int year) {
    for (auto& team : GetTeamsByGroupTID(teamGroupTID))
        if (team.year() == year) return &team;
    return nullptr;
}

std::vector<Row<TeamListData>> TeamListTBL::GetDicData(bool bTeamGroupTID) {
    std::vector<Row<Data>> teams;
    // A team stands for its club when the row kept for the club is this very row, so addresses are
    // compared. All-star sides are left out in both cases.
    for (auto& team : GetDatas())
        if (!team.isAllStar() && (!bTeamGroupTID || GetDataByTeamGroupTID(team.teamGroupTID).get() == &team))
            teams.push_back(&team);
    return teams;
}

std::string TeamListTBL::ToString() const { return Format("TeamListTBL({0},{1})", Count(), dicTeamGroupTID.size()); }
