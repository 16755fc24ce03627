#include "protocol/club/Auction.h"

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/club/Development.h"
#include "foundation/diagnostics/Attribution.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/club/ClubRecords.h"

using MyClub::AuctionGoods, MyClub::AuctionHistory, MyClub::SellType;

namespace Net::GProtocol {
namespace {
MyClub::AuctionManager& ChangedMarket() { return ChangedClub().auctionMgr; }

void TakeWallet(const std::vector<GAMEMONEY>& wallet) { OnRead_GAMEMONEY(wallet, UserInfo::Inst().accountMoney); }

SellType SellTypeOf(uint8_t type) { return type < +SellType::Max ? SellType(type) : SellType::None; }

// A listing isn't over before the service has closed it.
constexpr int secondsOfGrace = 5;

template <AuctionListKind kind>
AuctionGoods ToGoods(const AUCTION_GOODS<kind>& from) {
    AuctionGoods goods;
    goods.tradeNo = from.tradeNo;
    goods.sellType = SellTypeOf(from.sellType);
    goods.userKey_Regist = from.userKey_Regist;
    goods.userKey_Buy = from.userKey_Buy;
    goods.startPrice = from.startPrice;
    goods.highPrice = from.highPrice;
    goods.bidCount = from.bidCount;
    goods.Build(
        from.cardTID, from.conditionTID,
        {from.exp, from.trainingCount, from.trainingStats, from.skillTIDs, from.enhanceCount, from.enhancePoint});
    goods.ActiveTimer(from.waitingSec, from.remainSec + secondsOfGrace);
    return goods;
}

void TakeBidCounts(int remain, int most) {
    ChangedMarket().recruit.remainBidCount = remain;
    ChangedMarket().recruit.maxBidCount = most;
}

template <AuctionListKind kind>
void TakePage(MyClub::AuctionPage& page, const AUCTION_PAGE<kind>& from) {
    page.ClearPage();
    page.maxPage = from.maxPage;
    page.currPage = from.currPage;
    TakeBidCounts(from.remainBidCount, from.maxBidCount);
    for (auto& listing : from.goods) {
        auto goods = ToGoods(listing);
        goods.hasBid = std::ranges::count(from.myBids, goods.tradeNo, &AUCTION_PAGE<kind>::Bid::tradeNo) > 0;
        page.AddGoods(std::move(goods));
    }
}

template <class Body>
Result ReadPage(PacketRead& packet, MyClub::AuctionPage& page) {
    Body answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) TakePage(page, answer.page);
    return result;
}

}  // namespace

// The market

Result OnSend_R_AUCTION_DEFAULT_LIST(int page) { return Request(R_AUCTION_DEFAULT_LIST{page}); }
Result OnRecv_A_AUCTION_DEFAULT_LIST(PacketRead& packet) {
    return ReadPage<A_AUCTION_DEFAULT_LIST>(packet, ChangedMarket().recruit);
}

Result OnSend_R_AUCTION_SEARCH(const std::vector<int>& cardTIDs, int page, const std::vector<uint8_t>& sellTypes) {
    return Request(R_AUCTION_SEARCH{{cardTIDs.begin(), cardTIDs.end()}, sellTypes, page});
}
Result OnRecv_A_AUCTION_SEARCH(PacketRead& packet) {
    return ReadPage<A_AUCTION_SEARCH>(packet, ChangedMarket().recruit);
}

Result OnSend_R_AUCTION_FAVORITE_SEARCH(const std::vector<int>& cardTIDs, int page,
                                        const std::vector<uint8_t>& sellTypes) {
    return Request(R_AUCTION_FAVORITE_SEARCH{{cardTIDs.begin(), cardTIDs.end()}, sellTypes, page});
}
Result OnRecv_A_AUCTION_FAVORITE_SEARCH(PacketRead& packet) {
    return ReadPage<A_AUCTION_FAVORITE_SEARCH>(packet, ChangedMarket().interest);
}

Result OnSend_R_AUCTION_FAVORITE_PLAYER_ADD(int cardTID) { return Request(R_AUCTION_FAVORITE_PLAYER_ADD{cardTID}); }
Result OnRecv_A_AUCTION_FAVORITE_PLAYER_ADD(PacketRead& packet) {
    A_AUCTION_FAVORITE_PLAYER_ADD answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) ChangedMarket().interest.AddInterest(answer.cardTID);
    return result;
}

Result OnSend_R_AUCTION_FAVORITE_PLAYER_REMOVE(int cardTID) {
    return Request(R_AUCTION_FAVORITE_PLAYER_REMOVE{cardTID});
}
Result OnRecv_A_AUCTION_FAVORITE_PLAYER_REMOVE(PacketRead& packet) {
    A_AUCTION_FAVORITE_PLAYER_REMOVE answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) ChangedMarket().interest.RemoveInterest(answer.cardTID);
    return result;
}

// The player's own listings

Result OnSend_R_AUCTION_REGIST_COUNT() { return Request(R_AUCTION_REGIST_COUNT()); }
Result OnRecv_A_AUCTION_REGIST_COUNT(PacketRead& packet) {
    A_AUCTION_REGIST_COUNT answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) GameGlobal::AttributionEvent("trade_sell");
    return result;
}

Result OnSend_R_AUCTION_REGIST_LIST() { return Request(R_AUCTION_REGIST_LIST()); }
Result OnRecv_A_AUCTION_REGIST_LIST(PacketRead& packet) {
    A_AUCTION_REGIST_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& regist = ChangedMarket().regist;
    regist.ClearGoods();
    for (auto& listing : answer.goods) {
        auto goods = ToGoods(listing);
        if (goods.userKey_Buy > 0 && goods.highPrice > 0) goods.ActiveTimer(0, 0);  // it is sold
        regist.AddGoods(std::move(goods));
    }
    regist.SortByRemain();
    return result;
}

Result OnSend_R_AUCTION_REGIST(int cardUID, int64_t price, int timeTID, SellType sellType) {
    return Request(R_AUCTION_REGIST{cardUID, price, uint8_t(timeTID), uint8_t(sellType)});
}
Result OnRecv_A_AUCTION_REGIST(PacketRead& packet, int& cardTID) {
    A_AUCTION_REGIST answer;
    auto result = Answer(packet, answer);
    cardTID = 0;
    if (!result.isOK()) return result;
    if (auto card = DataCenter::Inst::myClubMgr->roster->RemoveCard(answer.cardUID)) cardTID = card->cardTID();
    MyClubManager::cardsChanged.Raise();
    TakeWallet(answer.wallet);
    return result;
}

Result OnSend_R_AUCTION_REGIST_CANCEL(int64_t tradeNo) { return Request(R_AUCTION_REGIST_CANCEL{tradeNo}); }
Result OnRecv_A_AUCTION_REGIST_CANCEL(PacketRead& packet) {
    A_AUCTION_REGIST_CANCEL answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) ChangedMarket().regist.RemoveGoods(answer.tradeNo);
    return result;
}

Result OnSend_R_AUCTION_RECV_SELLER(int64_t tradeNo) { return Request(R_AUCTION_RECV_SELLER{tradeNo}); }
Result OnRecv_A_AUCTION_RECV_SELLER(PacketRead& packet, A_AUCTION_RECV_SELLER& sold) { return Answer(packet, sold); }

// What he bids for, and buys

AuctionGoodsInfo ToGoodsInfo(const A_AUCTION_GOODS_INFO& told) {
    AuctionGoods offered;
    offered.Build(
        told.cardTID, told.conditionTID,
        {told.exp, told.trainingCount, told.trainingStats, told.skillTIDs, told.enhanceCount, told.enhancePoint});
    if (offered.pBase) offered.pBase->cardTradeable = told.isTradeable == 1;
    return {told.tradeNo, told.minPrice, told.maxPrice, told.avgPrice, told.startPrice, SellTypeOf(told.sellType),
            offered.pBase};
}

Result OnSend_R_AUCTION_BID(int64_t tradeNo, int64_t price) {
    auto result = Request(R_AUCTION_BID{tradeNo, price});
    if (result.isOK()) GameGlobal::AttributionEvent("trade_buy");
    return result;
}
Result OnRecv_A_AUCTION_BID(PacketRead& packet, int& cardTID) {
    A_AUCTION_BID answer;
    auto result = Answer(packet, answer);
    cardTID = answer.cardTID;
    if (!result.isOK()) return result;
    TakeBidCounts(answer.remainBidCount, answer.maxBidCount);
    TakeWallet(answer.wallet);
    return result;
}

Result OnSend_R_AUCTION_BUYOUT(int64_t tradeNo, int64_t price) { return Request(R_AUCTION_BUYOUT{tradeNo, price}); }
Result OnRecv_A_AUCTION_BUYOUT(PacketRead& packet, A_AUCTION_BUYOUT& bought) {
    auto result = Answer(packet, bought);
    if (result.isOK()) TakeWallet(bought.wallet);
    return result;
}

Result OnSend_R_AUCTION_BID_LIST() { return Request(R_AUCTION_BID_LIST()); }
Result OnRecv_A_AUCTION_BID_LIST(PacketRead& packet) {
    A_AUCTION_BID_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    TakeBidCounts(answer.remainBidCount, answer.maxBidCount);
    auto& bid = ChangedMarket().bid;
    bid.ClearGoods();
    for (auto& listing : answer.goods) {
        auto goods = ToGoods(listing);
        goods.hasBid = true;
        bid.AddGoods(std::move(goods));
    }
    return result;
}

Result OnSend_R_AUCTION_RECV_BIDDER(int64_t tradeNo) { return Request(R_AUCTION_RECV_BIDDER{tradeNo}); }

std::vector<AuctionHistory> ToHistory(const std::vector<AUCTION_HISTORY>& told) {
    std::vector<AuctionHistory> deals;
    for (auto& deal : told)
        deals.push_back({SellTypeOf(deal.sellType), deal.cardTID, deal.price, deal.highPrice,
                         deal.state == 1 ? AuctionHistory::State::Success : AuctionHistory::State::Fail, deal.date});
    return deals;
}
}  // namespace Net::GProtocol
