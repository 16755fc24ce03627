#include "club/market/auction/AuctionSearchInfo.h"

#include "cards/PlayerSearch.h"

namespace MyClub {
void AuctionSearchInfo::OnSearch() {
    if (lstTeam.empty()) return;
    lstRes.clear();
    for (int team : lstTeam) PlayerSearch::Action({name, year, team, kind, lstPosition}, lstRes);
    if (lstRes.size() > mostResults) lstRes.resize(mostResults);
}
}  // namespace MyClub
