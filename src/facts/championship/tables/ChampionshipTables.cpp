#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "foundation/tables/TableRegister.h"

TABLE(ChampionshipDefineTBL)
TABLE(ChampionshipDefaultOptionTBL)
TABLE(ChampionshipInningOptionTBL)
TABLE(ChampionshipEntryOptionTBL)
TABLE(ChampionshipCostOptionTBL)
TABLE(ChampionshipCustomResultRankTBL)
TABLE(ChampionshipPlayerTypeOptionTBL)
TABLE(ChampionshipUserJoinConditionTBL)
TABLE(ChampionshipLineupConditionTBL)
TABLE(ChampionshipSetUpTeamTBL)
TABLE(ChampionshipSetUpTeamLineupTBL)
TABLE(ChampionshipMakeUpPlayerListTBL)

Row<ChampionshipInningOptionData> ChampionshipInningOptionTBL::GetDataByInning(int inning) {
    return FirstThat([&](auto& row) { return row.inning == inning; });
}

std::vector<Row<ChampionshipInningOptionData>> ChampionshipInningOptionTBL::GetInningList() {
    std::vector<Row<Data>> lengths;
    for (auto& row : GetDatas())
        if (GetDataByInning(row.inning) == &row) lengths.push_back(&row);
    return lengths;
}

std::vector<Row<ChampionshipSetUpTeamData>> ChampionshipSetUpTeamTBL::GetTeamList(int groupTID) {
    std::vector<Row<Data>> teams;
    for (auto& row : GetDatas(groupTID)) teams.push_back(&row);
    std::ranges::stable_sort(teams, {}, [](auto& team) { return team->orderNo; });
    return teams;
}

Row<ChampionshipCustomResultRankData> ChampionshipCustomResultRankTBL::GetData(Championship::ChampMode type,
                                                                               int costTID,
                                                                               Championship::RankType rank) {
    for (auto& row : GetDatas())
        if (row.championshipType == type && row.costTID == costTID && row.rankType == rank) return &row;
    return {};
}
