#include "facts/market/auction/AuctionManager.h"

#include "facts/club/MyClubCommonDefineTBL.h"

namespace MyClub {
void AuctionList::RemoveGoods(int64_t tradeNo) {
    auto goods = std::ranges::find(lst, tradeNo, &AuctionGoods::tradeNo);
    if (goods != lst.end()) lst.erase(goods);
}

void AuctionPage::ClearPage() {
    ClearGoods();
    currPage = maxPage = 1;
}

void AuctionRecruit::Clear() { *this = {}; }

int AuctionRegist::maxCount() { return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionRegistMax); }

void AuctionRegist::AddGoods(AuctionGoods goods) {
    if (remainCount() > 0) AuctionList::AddGoods(std::move(goods));
}

void AuctionRegist::SortByRemain() {
    // By the clock as it is now: it mustn't move on between two comparisons.
    std::vector<std::pair<SellState, AuctionGoods>> byState;
    for (auto& goods : lst) byState.emplace_back(goods.sellState(), std::move(goods));
    std::ranges::stable_sort(byState, [](auto& a, auto& b) {
        return std::tuple(b.first, a.second.remainTime) < std::tuple(a.first, b.second.remainTime);
    });
    std::ranges::transform(byState, lst.begin(), [](auto& entry) { return std::move(entry.second); });
}

int AuctionInterest::maxCount() { return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionFavoriteMax); }

void AuctionInterest::AddInterest(int cardTID) {
    if (!isMax()) lstInterest.push_back(cardTID);
}

void AuctionInterest::RemoveInterest(int cardTID) {
    auto found = std::ranges::find(lstInterest, cardTID);
    if (found != lstInterest.end()) lstInterest.erase(found);
}
}  // namespace MyClub
