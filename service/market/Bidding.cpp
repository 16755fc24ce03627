#include "service/market/Bidding.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "service/account/Wallet.h"
#include "service/lobby/Announcements.h"
#include "service/lobby/Badges.h"
#include "service/market/Goods.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service::Market {
namespace {
using enum MyClubCommonDefineData;

constexpr size_t mostShown = 100;  // purchases that nobody has collected count too

struct OwnBid {
    int64_t tradeNo = 0, price = 0;
};
std::vector<OwnBid> BidsOf(Session& player) {
    std::vector<OwnBid> bids;
    for (auto [tradeNo, price] : player.store().Rows<int64_t, int64_t>(
             "SELECT tradeNo, bid.price FROM bid JOIN listing USING (tradeNo) WHERE account = ? AND NOT bid.isTaken"
             " ORDER BY closed = 0, due, tradeNo LIMIT ?",
             player.account, mostShown))
        bids.push_back({tradeNo, price});
    return bids;
}

const Badge endedBids(Notification::Type::MyClubAuctionBid, [](Session& player) {
    Now(player);
    return *player.store().Value<int>(
        "SELECT count(*) FROM bid JOIN listing USING (tradeNo) WHERE account = ? AND NOT bid.isTaken AND closed > 0",
        player.account);
});

// That he could buy or bid for now.
Listing Obtainable(Session& player, int64_t tradeNo) {
    if (!Cards::hasClub(player)) throw Refusal{E_MYCLUB_NEED_CREATE};
    Now(player);
    auto listing = OnSale(player, tradeNo);
    if (listing.seller == player.account) throw Refusal{E_AUCTION_IS_SELLER};
    if (listing.opens > Day::UnixNow()) throw Refusal{E_AUCTION_SERVER_IS_LOADING};
    return listing;
}

const Handler makeBid([](Session& player, const Net::R_AUCTION_BID& asked, Net::A_AUCTION_BID& answer) {
    const auto listing = Obtainable(player, asked.tradeNo);
    if (listing.sellType != SellType::Bid) return E_AUCTION_BID_FAIL_BUYOUT_GOODS;
    if (HasBid(player, listing.tradeNo)) return E_AUCTION_IS_LAST_BIDDERS_IS_SAME;
    if (!BidsLeft(player)) return E_AUCTION_BID_COUNT_IS_OVER;
    if (asked.price < listing.price) return E_AUCTION_INVALID_PRICE_UNDERFLOW;
    if (isTooMuch(asked.price)) return E_AUCTION_INVALID_PRICE_RANGE;
    Wallet::Pay(player, MoneyType::Gold, asked.price);
    AddBid(player, listing.tradeNo, player.account, asked.price, Day::UnixNow());
    Missions::Count(player, MissionType::BidForCard);
    answer = {.tradeNo = listing.tradeNo,
              .price = asked.price,
              .remainBidCount = uint8_t(BidsLeft(player)),
              .maxBidCount = uint8_t(MostBids()),
              .cardTID = listing.cardTID,
              .wallet = Wallet::All(player)};
    return S_SUCCESS;
});

// What it costs to buy at once, beside the price. The table can name no currency.
std::vector<Net::GAMEMONEY> PayToBuyAtOnce(Session& player) {
    const int money = MyClubCommonDefineTBL::GetData(AuctionImmediatelyRecruitCost);
    if (money >= +MoneyType::Max) return {};
    return Wallet::Pay(player, MoneyType(money), MyClubCommonDefineTBL::GetData(AuctionImmediatelyRecruitValue));
}

const Handler buy([](Session& player, const Net::R_AUCTION_BUYOUT& asked, Net::A_AUCTION_BUYOUT& answer) {
    const auto listing = Obtainable(player, asked.tradeNo);
    if (listing.sellType != SellType::BuyOut) return E_AUCTION_BUYOUT_FAIL_INVALID_GOODS;
    if (asked.price != listing.price) return E_AUCTION_INVALID_PRICE_BUYOUT;
    answer.spent = PayToBuyAtOnce(player);
    std::ranges::copy(Wallet::Pay(player, MoneyType::Gold, listing.price), std::back_inserter(answer.spent));
    AddBid(player, listing.tradeNo, player.account, listing.price, Day::UnixNow());
    Missions::Count(player, MissionType::BidForCard);
    Now(player);  // it is his
    answer.tradeNo = listing.tradeNo;
    answer.cardTID = listing.cardTID;
    answer.price = listing.price;
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

const Handler listBids([](Session& player, const Net::R_AUCTION_BID_LIST&, Net::A_AUCTION_BID_LIST& answer) {
    Now(player);
    answer.remainBidCount = uint8_t(BidsLeft(player));
    answer.maxBidCount = uint8_t(MostBids());
    for (auto& own : BidsOf(player)) {
        auto& goods = answer.goods.emplace_back(ToGoods<Net::AuctionListKind::Own>(player, *Find(player, own.tradeNo)));
        goods.highPrice = own.price;
    }
    return S_SUCCESS;
});

// The card for the winner, his gold for who was outbid. Both come by mail.
const Handler collectBid([](Session& player, const Net::R_AUCTION_RECV_BIDDER& asked,
                            Net::A_AUCTION_RECV_BIDDER& answer) {
    Now(player);
    const auto price = player.store().Value<int64_t>(
        "SELECT price FROM bid WHERE tradeNo = ? AND account = ? AND NOT isTaken", asked.tradeNo, player.account);
    const auto listing = Find(player, asked.tradeNo);
    if (!price || !listing || !listing->isOver()) return E_AUCTION_INVALID_TRADENO;
    player.store().Run("UPDATE bid SET isTaken = 1 WHERE tradeNo = ? AND account = ?", asked.tradeNo, player.account);
    answer.tradeNo = listing->tradeNo;
    answer.isBuy = listing->buyer == player.account;
    answer.bidPrice = *price;
    answer.winningBid = listing->soldFor;
    TellCard(*listing, answer.card);
    answer.card.isCardTrade = 1;
    if (!answer.isBuy) {
        Mail::SendGold(player, Mail::From::LostBid, *price);
        return S_AUCTION_BUY_FAIL_RECV;
    }
    HandOver(player, *listing, Mail::From::BoughtCard);
    AnnounceCard(player, CardNews::Won, listing->cardTID, listing->soldFor);
    return S_AUCTION_BUY_SUCCESS_RECV;
});
}  // namespace

Listing OnSale(Session& player, int64_t tradeNo) {
    auto listing = Find(player, tradeNo);
    if (!listing) throw Refusal{E_AUCTION_INVALID_TRADENO};
    const bool isBought = listing->isSold() && listing->sellType == SellType::BuyOut;
    if (listing->isOver()) throw Refusal{isBought ? E_AUCTION_ALREADY_BUYOUT : E_AUCTION_IS_EXPIRED_GOODS};
    return *listing;
}

bool HasBid(Session& player, int64_t tradeNo) {
    return player.store()
        .Value<int>("SELECT 1 FROM bid WHERE tradeNo = ? AND account = ?", tradeNo, player.account)
        .has_value();
}

int MostBids() { return MyClubCommonDefineTBL::GetData(AuctionBidMax); }

int BidsLeft(Session& player) {
    const int open = *player.store().Value<int>(
        "SELECT count(*) FROM bid JOIN listing USING (tradeNo) WHERE account = ? AND NOT bid.isTaken AND sellType = ?",
        player.account, +SellType::Bid);
    return std::max(0, MostBids() - open);
}

void HandOver(Session& player, const Listing& listing, Mail::From from) {
    Mail::SendCard(player, from, listing.cardUID);
    player.store().Run("UPDATE listing SET card = 0 WHERE tradeNo = ?", listing.tradeNo);
}

bool isTooMuch(int64_t price) {
    return std::to_string(price).size() > size_t(MyClubCommonDefineTBL::GetData(AuctionPossibleCipherMax));
}
}  // namespace Service::Market
