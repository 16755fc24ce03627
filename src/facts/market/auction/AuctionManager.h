#pragma once
#include "facts/market/auction/AuctionGoods.h"

// What the player knows of the auction. The service's answers fill it, the screens only read.
namespace MyClub {
// Listings in the order in which the service told them.
struct AuctionList {
    void AddGoods(AuctionGoods goods) { lst.push_back(std::move(goods)); }
    void RemoveGoods(int64_t tradeNo);
    void ClearGoods() { lst.clear(); }
    bool isEmpty() const { return lst.empty(); }

    std::vector<AuctionGoods> lst;
};

// One page of them, where the service turns the pages.
struct AuctionPage : AuctionList {
    bool isMinPage() const { return currPage < 2; }
    bool isMaxPage() const { return currPage >= maxPage; }
    void ClearPage();

    int currPage = 1, maxPage = 1;
};

struct AuctionRecruit : AuctionPage {
    bool isUseBid() const { return remainBidCount > 0; }
    void Clear();

    int remainBidCount = 0, maxBidCount = 0;  // bids that the player has left, here and on his favourites
};

struct AuctionRegist : AuctionList {
    static int maxCount();
    int remainCount() const { return maxCount() - int(lst.size()); }
    void AddGoods(AuctionGoods goods);  // up to maxCount
    void SortByRemain();                // those that are over first
};

struct AuctionInterest : AuctionPage {
    static int maxCount();
    int currCount() const { return int(lstInterest.size()); }
    bool isMax() const { return currCount() >= maxCount(); }
    bool isEmptyInterest() const { return lstInterest.empty(); }
    bool IsInterest(int cardTID) const { return std::ranges::count(lstInterest, cardTID) > 0; }
    void AddInterest(int cardTID);  // up to maxCount
    void RemoveInterest(int cardTID);

    std::vector<int> lstInterest;  // cards that he looks for
};

struct AuctionManager {
    AuctionRecruit recruit;    // the market
    AuctionList bid;           // what he has bid for
    AuctionRegist regist;      // what he sells
    AuctionInterest interest;  // his favourites
};
}  // namespace MyClub
