#include "facts/today/TodayModeTables.h"

#include "facts/today/OnePickTables.h"
#include "foundation/tables/TableRegister.h"

TABLE(TodayModeDefineTBL)
TABLE(TodayModeLivePredictRewardTBL)
TABLE(TodayModeLivePredictTeamLineUpTBL)
TABLE(TodayModeLivePredictSubstituteListTBL)
TABLE(TodayModePickPointTBL)
TABLE(TodayModePickRewardTBL)
TABLE(TodayModeWeeklyScheduleTBL)

void TodayModePickPointTBL::Destroy() {
    KeyedTable::Destroy();
    byRole.Clear();
}

void TodayModePickPointTBL::AddData(const Data& row) {
    KeyedTable::AddData(row);
    using enum Data::PointType;
    if (row.type == Common || row.type == Batter) byRole.Add(true, row);
    if (row.type == Common || row.type == Pitcher) byRole.Add(false, row);
}

Row<TodayModePickRewardData> TodayModePickRewardTBL::GetDataSection(int rank) {
    if (rank < 1) return {};
    auto rows = GetDatas();
    auto found = std::ranges::find_if(
        rows, [rank](const Data& row) { return row.sectionMin <= rank && rank <= row.sectionMax; });
    return found != rows.end() ? &*found : rows.empty() ? nullptr : &rows.back();
}
