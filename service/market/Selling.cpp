#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/market/auction/AuctionRules.h"
#include "facts/market/auction/AuctionTables.h"
#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/lobby/Announcements.h"
#include "service/lobby/Badges.h"
#include "service/market/Bidding.h"
#include "service/market/Goods.h"
#include "service/market/Lots.h"
#include "service/missions/Missions.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"

// What a player sells.
namespace Service::Market {
namespace {
using enum MyClubCommonDefineData;

// With those that are over, until he has collected what they brought.
std::vector<Listing> Own(Session& player) {
    std::vector<Listing> own;
    for (auto [tradeNo] : player.store().Rows<int64_t>(
             "SELECT tradeNo FROM listing WHERE seller = ? AND NOT isTaken ORDER BY tradeNo", player.account))
        own.push_back(*Find(player, tradeNo));
    return own;
}

const Badge endedSales(Notification::Type::MyClubAuctionRegist, [](Session& player) {
    Now(player);
    return int(std::ranges::count_if(Own(player), &Listing::isOver));
});

// What the market keeps of a sale.
int64_t Commission(Session& player, int64_t price) {
    const int percent = MyClubCommonDefineTBL::GetData(AuictionSalesCommissionRate);
    const int less = Mastery::Increase(player, ::Mastery::EffectType::TaxSaving);
    return price * percent * (100 - less) / 10'000;
}

const Handler countSales([](Session& player, const Net::R_AUCTION_REGIST_COUNT&, Net::A_AUCTION_REGIST_COUNT& answer) {
    answer.count = int(Own(player).size());
    return S_SUCCESS;
});

const Handler tellPrices([](Session& player, const Net::R_AUCTION_REGIST_INFO& asked,
                            Net::A_AUCTION_REGIST_INFO& answer) {
    Now(player);
    const auto card = Cards::Find(player, asked.cardUID);
    const auto prices = PricesOf(player, card.tid, card.growth.enhanceCount);
    answer = {card.tid, card.uid, FloorOf(card.tid, card.growth), prices.min, prices.max, prices.average};
    return S_SUCCESS;
});

Net::ReturnCode Judge(const Cards::Owned& card, const Net::R_AUCTION_REGIST& asked) {
    const bool isBuyOutOn = MyClubCommonDefineTBL::GetData(AuctionImmediatelyRecruitOnOff) == 1;
    if (!card.isTradeable || !MyClubAuctionKindSearchTBL::IsActive(card.design()->cardKindTID))
        return E_AUCTION_UNABLED_CARD;
    if (asked.sellType > (isBuyOutOn ? +SellType::BuyOut : +SellType::Bid))
        return E_AUCTION_REGIST_FAIL_INVALID_GOODSTYPE;
    if (!MyClubAuctionRegisterCommissionTBL::GetData(asked.timeTID)) return E_AUCTION_REGIST_FAIL_INVALID_GOODSTYPE;
    if (asked.price < FloorOf(card.tid, card.growth)) return E_AUCTION_INVALID_PRICE_UNDERFLOW;
    return isTooMuch(asked.price) ? E_AUCTION_INVALID_PRICE_RANGE : S_SUCCESS;
}

const Handler putUp([](Session& player, const Net::R_AUCTION_REGIST& asked, Net::A_AUCTION_REGIST& answer) {
    Now(player);
    const auto card = Cards::Find(player, asked.cardUID);
    if (auto fault = Judge(card, asked); fault != S_SUCCESS) return fault;
    if (std::ssize(Own(player)) >= MyClubCommonDefineTBL::GetData(AuctionRegistMax))
        return E_AUCTION_REGISTCOUNT_IS_OVER;
    answer.spent =
        Wallet::Pay(player, MoneyType::Gold, MyClub::Utility::GetAuctionRegistCommission(asked.timeTID, asked.price));
    Cards::Leave(player, card);
    const int64_t opens = Day::UnixNow() + MyClubCommonDefineTBL::GetData(AuctionRegistrationWaitTime);
    answer.tradeNo = Add(player, {.seller = player.account,
                                  .sellType = SellType(asked.sellType),
                                  .price = asked.price,
                                  .opens = opens,
                                  .ends = opens + MyClubAuctionRegisterCommissionTBL::GetData(asked.timeTID)->time,
                                  .cardTID = card.tid,
                                  .growth = card.growth,
                                  .cardUID = card.uid});
    Missions::Count(player, MissionType::OfferCard);
    answer.cardUID = card.uid;
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

bool HasPeoplesBid(Session& player, int64_t tradeNo) {
    return player.store()
        .Value<int>("SELECT 1 FROM bid WHERE tradeNo = ? AND account < ?", tradeNo, Neighbours::firstAccount)
        .has_value();
}

// Only before it opens; a clock that was set back takes nobody's gold with the sale. The fee stays with the market.
const Handler takeBack([](Session& player, const Net::R_AUCTION_REGIST_CANCEL& asked,
                          Net::A_AUCTION_REGIST_CANCEL& answer) {
    Now(player);
    const auto listing = OnSale(player, asked.tradeNo);
    if (listing.seller != player.account) return E_AUCTION_INVALID_CANCEL_USER;
    if (listing.opens <= Day::UnixNow() || HasPeoplesBid(player, listing.tradeNo))
        return E_AUCTION_CANCEL_FAIL_WAIT_TIME;
    HandOver(player, listing, Mail::From::UnsoldCard);
    player.store().Run("DELETE FROM listing WHERE tradeNo = ?", listing.tradeNo);
    answer.tradeNo = listing.tradeNo;
    return S_SUCCESS;
});

const Handler listSales([](Session& player, const Net::R_AUCTION_REGIST_LIST&, Net::A_AUCTION_REGIST_LIST& answer) {
    Now(player);
    for (auto& listing : Own(player)) answer.goods.push_back(ToGoods<Net::AuctionListKind::Own>(player, listing));
    return S_SUCCESS;
});

// What the sale brought, or the card that nobody wanted. Both come by mail.
const Handler collectSale([](Session& player, const Net::R_AUCTION_RECV_SELLER& asked,
                             Net::A_AUCTION_RECV_SELLER& answer) {
    Now(player);
    const auto listing = Find(player, asked.tradeNo);
    player.store().Run("UPDATE listing SET isTaken = 1 WHERE tradeNo = ? AND seller = ? AND closed > 0 AND NOT isTaken",
                       asked.tradeNo, player.account);
    if (!player.store().changed()) return E_AUCTION_INVALID_TRADENO;
    answer.tradeNo = listing->tradeNo;
    TellCard(*listing, answer.card);
    answer.card.isCardTrade = 1;
    if (!listing->isSold()) {
        HandOver(player, *listing, Mail::From::UnsoldCard);
        return S_AUCTION_SOLD_FAIL_RECV;
    }
    answer.bidPrice = listing->soldFor;
    answer.commissionPrice = Commission(player, listing->soldFor);
    answer.rewardPrice = answer.bidPrice - answer.commissionPrice;
    Mail::SendGold(player, Mail::From::SoldCard, answer.rewardPrice);
    AnnounceCard(player, CardNews::Sold, listing->cardTID, listing->soldFor);
    return S_AUCTION_SOLD_SUCCESS_RECV;
});
}  // namespace
}  // namespace Service::Market
