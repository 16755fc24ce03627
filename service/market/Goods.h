#pragma once
#include "protocol/packets/AuctionPackets.h"
#include "service/market/Listings.h"
#include "service/server/Day.h"

// Listings as the game hears of them.
namespace Service::Market {
// An AUCTION_GOODS, AUCTION_COLLECTED or A_AUCTION_GOODS_INFO: each tells what the card is.
template <class Packet>
void TellCard(const Listing& listing, Packet& goods) {
    const auto design = PlayerTBL::GetData(listing.cardTID);
    auto& growth = listing.growth;
    goods.cardTID = listing.cardTID;
    goods.exp = growth.exp;
    goods.trainingCount = uint8_t(growth.trainingCount);
    goods.conditionTID = design ? design->conditionTID : 0;
    goods.enhanceCount = uint8_t(growth.enhanceCount);
    goods.enhancePoint = growth.enhancePoint;
    goods.trainingStats = growth.trainingStats;
    goods.skillTIDs = growth.skillTIDs;
}

// Bids are sealed: nobody hears of the highest, nor of who made it, before the end.
template <Net::AuctionListKind kind>
Net::AUCTION_GOODS<kind> ToGoods(Session& player, const Listing& listing) {
    constexpr int over = -5;  // the game adds as much
    const int64_t now = Day::UnixNow();
    Net::AUCTION_GOODS<kind> goods{.tradeNo = listing.tradeNo,
                                   .sellType = uint8_t(+listing.sellType),
                                   .userKey_Regist = int32_t(listing.seller),
                                   .startPrice = listing.price,
                                   .bidCount = BidCount(player, listing.tradeNo),
                                   .userKey_Buy = int32_t(listing.buyer),
                                   .highPrice = listing.soldFor};
    TellCard(listing, goods);
    goods.remainSec = listing.isOver() ? over : int32_t(std::max<int64_t>(0, listing.ends - now));
    goods.waitingSec = listing.isOver() ? 0 : int32_t(std::max<int64_t>(0, listing.opens - now));
    return goods;
}
}  // namespace Service::Market
