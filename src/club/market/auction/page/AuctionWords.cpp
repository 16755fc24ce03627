#include "club/market/auction/page/AuctionWords.h"

#include "texts/AuctionPages.h"

namespace MyClub {
namespace {
bool isOver(SellState state) { return state == SellState::Fail || state == SellState::Success; }

AuctionWords OnMarket(const AuctionGoods& goods, bool isAuction, SellState state) {
    if (isOver(state)) return {};
    const bool isWaiting = state == SellState::Waiting;
    AuctionWords words{.note = isWaiting   ? Texts::notOnSaleYet
                               : isAuction ? Texts::bids
                                           : Texts::forFixedPrice,
                       .isCounted = isAuction && !isWaiting,
                       .priceLabel = isAuction ? Texts::asked : Texts::priceAsked,
                       .price = goods.startPrice};
    words.button = isWaiting           ? Texts::saleOpensSoon
                   : goods.isMyGoods() ? Texts::onSale
                   : goods.hasBid      ? Texts::youHaveBid
                                       : Texts::makeDeal;
    words.isAble = words.button == Texts::makeDeal;
    return words;
}

// He has paid what a fixed price asks, so there is nothing to wait for.
AuctionWords AmongBids(const AuctionGoods& goods, bool isAuction, SellState state) {
    if (!isAuction && state == SellState::Success)
        return {Texts::forFixedPrice, false, Texts::asked, goods.startPrice, Texts::takeCard, true};
    if (!isAuction || state == SellState::Waiting) return {};
    const int button = state == SellState::Ing    ? Texts::onSale
                       : state == SellState::Fail ? Texts::takeGoldBack
                                                  : Texts::takeCard;
    return {Texts::bids, true, Texts::yourBid, goods.highPrice, button, isOver(state)};
}

AuctionWords AmongOffers(const AuctionGoods& goods, bool isAuction, SellState state) {
    AuctionWords words{.priceLabel = isAuction ? Texts::asked : Texts::priceAsked, .price = goods.startPrice};
    if (state == SellState::Success) {
        words.priceLabel = Texts::soldFor;
        words.price = goods.highPrice;
    }
    words.note = state == SellState::Waiting ? Texts::notOnSaleYet
                 : !isAuction                ? Texts::forFixedPrice
                 : state == SellState::Ing   ? Texts::bids
                 : state == SellState::Fail  ? Texts::nobodyMadeBid
                                             : Texts::bidsAtTheEnd;
    words.isCounted = words.note == Texts::bids || words.note == Texts::bidsAtTheEnd;
    words.button = state == SellState::Ing       ? Texts::onSale
                   : state == SellState::Waiting ? Texts::takeBack
                   : state == SellState::Fail    ? Texts::takeCard
                                                 : Texts::takeGold;
    words.isAble = words.button != Texts::onSale;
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
