#include "club/market/auction/page/AuctionWords.h"

namespace MyClub {
namespace {
enum Note { Bids = 930750, BidsAtTheEnd = 930751, FixedPrice = 930752, NotOnSaleYet = 930753, NobodyBid = 930754 };
enum Price { Asked = 930756, SoldFor = 930757, OwnBid = 930770, Fixed = 930771 };
enum Button {
    Withdraw = 930759,
    CollectGold = 930760,
    OnSale = 930761,
    CollectCard = 930762,
    Deal = 930765,
    NotYet = 930775,
    TakeGoldBack = 930777,
    HasBid = 930781
};

bool isOver(SellState state) { return state == SellState::Fail || state == SellState::Success; }

AuctionWords OnMarket(const AuctionGoods& goods, bool isAuction, SellState state) {
    if (isOver(state)) return {};
    const bool isWaiting = state == SellState::Wating;
    AuctionWords words{.note = isWaiting   ? NotOnSaleYet
                               : isAuction ? Bids
                                           : FixedPrice,
                       .isCounted = isAuction && !isWaiting,
                       .priceLabel = isAuction ? Asked : Fixed,
                       .price = goods.startPrice};
    words.button = isWaiting ? NotYet : goods.isMyGoods() ? OnSale : goods.isRegistBid ? HasBid : Deal;
    words.isAble = words.button == Deal;
    return words;
}

// He has paid what a fixed price asks, so there is nothing to wait for.
AuctionWords AmongBids(const AuctionGoods& goods, bool isAuction, SellState state) {
    if (!isAuction && state == SellState::Success)
        return {FixedPrice, false, Asked, goods.startPrice, CollectCard, true};
    if (!isAuction || state == SellState::Wating) return {};
    const int button = state == SellState::Ing ? OnSale : state == SellState::Fail ? TakeGoldBack : CollectCard;
    return {Bids, true, OwnBid, goods.highPrice, button, isOver(state)};
}

AuctionWords AmongOffers(const AuctionGoods& goods, bool isAuction, SellState state) {
    AuctionWords words{.priceLabel = isAuction ? Asked : Fixed, .price = goods.startPrice};
    if (state == SellState::Success) words.priceLabel = SoldFor, words.price = goods.highPrice;
    words.note = state == SellState::Wating ? NotOnSaleYet
                 : !isAuction               ? FixedPrice
                 : state == SellState::Ing  ? Bids
                 : state == SellState::Fail ? NobodyBid
                                            : BidsAtTheEnd;
    words.isCounted = words.note == Bids || words.note == BidsAtTheEnd;
    words.button = state == SellState::Ing      ? OnSale
                   : state == SellState::Wating ? Withdraw
                   : state == SellState::Fail   ? CollectCard
                                                : CollectGold;
    words.isAble = words.button != OnSale;
    return words;
}
}  // namespace

AuctionWords WordsOf(const AuctionGoods& goods, AuctionListType list) {
    const bool isAuction = goods.sellType == SellType::Bid;
    const SellState state = goods.sellState();
    if (list == AuctionListType::Bid) return AmongBids(goods, isAuction, state);
    if (list == AuctionListType::Regist) return AmongOffers(goods, isAuction, state);
    return OnMarket(goods, isAuction, state);
}
}  // namespace MyClub
