/*
 * Picks the real clubs out of the table, and one of them at random.
 */
#include "cards/tables/TeamGroupTBL.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"

TABLE(TeamGroupTBL)

std::span<const TeamGroupData> TeamGroupTBL::GetListData() {
    auto rows = GetDatas();
    // The list ends before the first row with division 0, so clubs must stand ahead of the
    // all-star sides; with no such row it is the whole table.
    return {rows.begin(), std::ranges::find(rows, 0, &Data::teamDivision)};
}

int TeamGroupTBL::GetRandomKey() {
    auto clubs = GetListData();
    return clubs.empty() ? 0 : clubs[size_t(Random::Stream("clubs").Int(0, int(clubs.size())))].teamGroupNo;
}

std::string TeamGroupTBL::ToString() const {
    return Format("TeamGroupTBL({0},{1})", GetDatas().size(), GetLeagueIDs().size());
}
