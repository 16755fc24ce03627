#include "club/market/auction/search/AuctionSearchInfo.h"

#include "cards/PlayerSearch.h"

namespace MyClub {
void AuctionSearchInfo::OnSearch() {
    if (lstTeam.empty()) return;
    lstRes.clear();
    for (int team : lstTeam) PlayerSearch::Action({name, year, team, kind, lstPosition}, lstRes);
    if (lstRes.size() > mostResults) lstRes.resize(mostResults);
}

bool AuctionSearchInfo::isEverything() const {
    constexpr size_t allPositions = 12, allSellTypes = 2;
    return name.empty() && year == 0 && kind == 0 && std::ranges::count(lstTeam, 0) > 0 &&
           lstPosition.size() >= allPositions && lstsellType.size() >= allSellTypes;
}
}  // namespace MyClub
