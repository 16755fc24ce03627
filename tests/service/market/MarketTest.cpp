/*
 * Checks the rules of the auction one by one, through the answers that three traders get and the
 * gold and cards that are in the store afterwards. Bids of neighbours are kept out, so the outcome
 * depends on the traders alone. A trade takes several steps: a listing opens after a minute, ends
 * when its time is up or somebody pays its fixed price, is collected by each side, and only the
 * letter that comes of it brings the card or the gold. A refusal shows in the trader's code, which
 * his next Ask overwrites.
 */
#include <gtest/gtest.h>

#include <set>

#include "facts/notification/NotificationType.h"
#include "protocol/packets/NoticePackets.h"
#include "tests/service/market/Market.h"

using namespace Net;
using enum Net::ReturnCode;
using Service::Market::SellType;

namespace {
struct MarketTest : testing::Test, WithMarket {
    void SetUp() override {
        KeepNeighboursOut();
        design = PlayerTBL::GetDatas()[0].cardTID;
        cardUID = Give(seller, design);
        // The lowest price the service takes for this card. The tests build their offers on it, so
        // they hold no fixed number that would have to match the tables.
        price = seller.Ask<A_AUCTION_REGIST_INFO>(R_AUCTION_REGIST_INFO{design, cardUID}).basePrice;
        ASSERT_GT(price, 0);
    }
    int64_t OnSale(SellType type) {
        const int64_t tradeNo = PutUp(seller, cardUID, price, type);
        EXPECT_EQ(seller.code, S_SUCCESS);
        Pass(61);
        return tradeNo;
    }
    static A_AUCTION_RECV_BIDDER CollectBid(Trader& trader, int64_t tradeNo) {
        return trader.Ask<A_AUCTION_RECV_BIDDER>(R_AUCTION_RECV_BIDDER{tradeNo});
    }
    static A_AUCTION_RECV_SELLER CollectSale(Trader& trader, int64_t tradeNo) {
        return trader.Ask<A_AUCTION_RECV_SELLER>(R_AUCTION_RECV_SELLER{tradeNo});
    }
    A_MAILITEM_RECV OpenLetter(Trader& trader) {  // the newest
        return trader.Ask<A_MAILITEM_RECV>(R_MAILITEM_RECV{{Letters(trader).at(0).mailUID}});
    }
    void ExpectIn(const Trader& trader) {
        // The values are those that Give wrote. Had the card been changed or deleted, no row would
        // match, and an empty result differs from any account.
        EXPECT_EQ(store.Value<int64_t>("SELECT account FROM card WHERE uid = ? AND trainings = 2 AND enhancePoint = 7"
                                       " AND trained LIKE '0203%' AND skill1 = 101",
                                       cardUID),
                  trader.account());
    }

    // These refer to the traders that WithMarket has already made, so a test here must not call
    // Start, which replaces them.
    Trader &seller = traders[0], &buyer = traders[1], &rival = traders[2];
    int design = 0, cardUID = 0;
    int64_t price = 0;
};
}  // namespace

TEST_F(MarketTest, SealedBidsGoToTheHighestAndTheOthersGetTheirGoldBack) {
    const int64_t tradeNo = PutUp(seller, cardUID, price, SellType::Bid);
    EXPECT_EQ(Gold(seller), 100'000 - price / 100) << "the fee for an hour";
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price});
    EXPECT_EQ(buyer.code, E_AUCTION_SERVER_IS_LOADING) << "it opens after a minute";
    Pass(61);

    EXPECT_EQ(rival.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price + 50}).remainBidCount, 9);
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price + 200});
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price + 300});
    EXPECT_EQ(buyer.code, E_AUCTION_IS_LAST_BIDDERS_IS_SAME) << "one bid each";
    // Only the first bid was taken from his wallet; the refused one of price + 300 cost nothing.
    EXPECT_EQ(Gold(buyer), 100'000 - price - 200);
    const auto running = rival.Ask<A_AUCTION_BID_LIST>(R_AUCTION_BID_LIST()).goods.at(0);
    // While it runs, the rival learns his own bid and the number of bids, but not that somebody is
    // above him.
    EXPECT_EQ(running.highPrice, price + 50) << "his own";
    EXPECT_EQ(running.userKey_Buy, 0);
    EXPECT_EQ(running.bidCount, 2);
    CollectBid(buyer, tradeNo);
    EXPECT_EQ(buyer.code, E_AUCTION_INVALID_TRADENO) << "it runs";
    Pass(hour);

    const auto over = seller.Ask<A_AUCTION_REGIST_LIST>(R_AUCTION_REGIST_LIST()).goods.at(0);
    EXPECT_EQ(over.highPrice, price + 200);
    EXPECT_LE(over.remainSec, -5);
    EXPECT_TRUE(CollectBid(buyer, tradeNo).isBuy);
    EXPECT_EQ(buyer.code, S_AUCTION_BUY_SUCCESS_RECV);
    EXPECT_EQ(CollectBid(rival, tradeNo).winningBid, price + 200);
    EXPECT_EQ(rival.code, S_AUCTION_BUY_FAIL_RECV);
    const auto sold = CollectSale(seller, tradeNo);
    EXPECT_EQ(seller.code, S_AUCTION_SOLD_SUCCESS_RECV);
    // Whole numbers, so the commission is rounded down: of 1'019 it would be 50, and 969 would go
    // to the seller.
    EXPECT_EQ(sold.commissionPrice, (price + 200) * 5 / 100);
    EXPECT_EQ(sold.rewardPrice, price + 200 - sold.commissionPrice);
    for (auto* trader : {&buyer, &rival}) {
        CollectBid(*trader, tradeNo);
        EXPECT_EQ(trader->code, E_AUCTION_INVALID_TRADENO);
    }
    CollectSale(seller, tradeNo);
    EXPECT_EQ(seller.code, E_AUCTION_INVALID_TRADENO) << "nothing is collected twice";

    const auto card = OpenLetter(buyer).cards.at(0);
    EXPECT_EQ(card.cardUID, cardUID);
    EXPECT_EQ(card.trainingStats[1], 3);
    ExpectIn(buyer);
    // Gold arrives with the letter and not with the collecting, so both letters are opened before
    // the wallets are read.
    OpenLetter(rival), OpenLetter(seller);
    EXPECT_EQ(Gold(rival), 100'000);
    EXPECT_EQ(Gold(seller), 100'000 - price / 100 + sold.rewardPrice);
}

TEST_F(MarketTest, EverybodyHearsOfAGreatCard) {
    constexpr int awards = 2, sold = 2003, won = 2004;
    design = std::ranges::find(PlayerTBL::GetDatas(), awards, &PlayerData::cardGroupTID)->cardTID;
    cardUID = Give(seller, design);
    price = seller.Ask<A_AUCTION_REGIST_INFO>(R_AUCTION_REGIST_INFO{design, cardUID}).basePrice;
    // Twice the price covers both the purchase and the fee, whatever this card costs.
    for (auto* trader : {&seller, &buyer}) SetGold(*trader, 2 * price);
    const int64_t tradeNo = OnSale(SellType::BuyOut);
    buyer.Ask<A_AUCTION_BUYOUT>(R_AUCTION_BUYOUT{tradeNo, price});
    CollectBid(buyer, tradeNo);
    CollectSale(seller, tradeNo);
    // The rival took no part and asked nothing meanwhile; an Ask of his would have dropped the
    // news. The order is that of the collecting, the buyer's before the seller's.
    for (auto [type, trader] : {std::pair(won, &buyer), {sold, &seller}}) {
        const auto news = rival.Await<E_BROADCAST_MESSAGE>();
        EXPECT_EQ(std::tuple(news.broadcastType, news.name, news.cardTID, news.amount),
                  std::tuple(type, trader->load.accountName, design, price));
    }
}

TEST_F(MarketTest, OfTwoBuyersOneGetsTheCard) {
    const int64_t tradeNo = OnSale(SellType::BuyOut);
    // Both requests are on their way before either answer is read. The test doesn't rely on who
    // comes first, so it looks at both codes together and at the sum of the gold.
    for (auto* trader : {&buyer, &rival}) trader->Send(R_AUCTION_BUYOUT{tradeNo, price});
    std::multiset<ReturnCode> codes;
    for (auto* trader : {&buyer, &rival}) trader->Hear<A_AUCTION_BUYOUT>(), codes.insert(trader->code);
    EXPECT_EQ(codes, (std::multiset{S_SUCCESS, E_AUCTION_ALREADY_BUYOUT}));
    EXPECT_EQ(Gold(buyer) + Gold(rival), 200'000 - price) << "only one has paid";

    auto& winner = buyer.code == S_SUCCESS ? buyer : rival;
    const auto bought = winner.Ask<A_AUCTION_BID_LIST>(R_AUCTION_BID_LIST()).goods.at(0);
    EXPECT_EQ(bought.userKey_Buy, winner.account());
    // The clock wasn't moved since the purchase: paying a fixed price ends the listing without
    // waiting for its hour.
    EXPECT_LE(bought.remainSec, -5) << "it waits for him at once";
    CollectBid(winner, tradeNo);
    OpenLetter(winner);
    ExpectIn(winner);
}

TEST_F(MarketTest, CardsThatNobodyBuysComeBackAsTheyWere) {
    // Still within its first minute, so the seller may withdraw it, but the buyer may not.
    const int64_t withdrawn = PutUp(seller, cardUID, price, SellType::Bid);
    buyer.Ask<A_AUCTION_REGIST_CANCEL>(R_AUCTION_REGIST_CANCEL{withdrawn});
    EXPECT_EQ(buyer.code, E_AUCTION_INVALID_CANCEL_USER);
    seller.Ask<A_AUCTION_REGIST_CANCEL>(R_AUCTION_REGIST_CANCEL{withdrawn});
    EXPECT_EQ(seller.code, S_SUCCESS);

    Pass(40 * day);
    EXPECT_EQ(OpenLetter(seller).cards.at(0).cardUID, cardUID);
    ExpectIn(seller);

    const int64_t unsold = OnSale(SellType::BuyOut);
    // Once it is open it can't be withdrawn. The card comes back after the hour, by the same
    // request that pays for a sale.
    seller.Ask<A_AUCTION_REGIST_CANCEL>(R_AUCTION_REGIST_CANCEL{unsold});
    EXPECT_EQ(seller.code, E_AUCTION_CANCEL_FAIL_WAIT_TIME);
    Pass(hour);
    CollectSale(seller, unsold);
    EXPECT_EQ(seller.code, S_AUCTION_SOLD_FAIL_RECV);
    OpenLetter(seller);
    ExpectIn(seller);
}

TEST_F(MarketTest, WhoThrowsALetterAwayThrowsItsCardAway) {
    const int64_t withdrawn = PutUp(seller, cardUID, price, SellType::Bid);
    seller.Ask<A_AUCTION_REGIST_CANCEL>(R_AUCTION_REGIST_CANCEL{withdrawn});
    seller.Ask<A_MAILITEM_DELETE>(R_MAILITEM_DELETE{Letters(seller).at(0).mailUID});
    EXPECT_EQ(seller.code, S_SUCCESS);
    // Deleting the letter must delete the row in card too, or a card would stay that belongs to
    // nobody.
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM card WHERE uid = ?", cardUID), 0);
}

TEST_F(MarketTest, AClockThatIsSetBackTakesNoBidAwayWithItsSale) {
    const int64_t tradeNo = OnSale(SellType::Bid);
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price});
    EXPECT_EQ(buyer.code, S_SUCCESS);
    // Ten minutes back is 539 seconds before the listing was even put up. By the clock it hasn't
    // opened, and a seller could withdraw it; the bid alone must hold it, or the buyer's gold
    // would go with the listing.
    Pass(-10 * 60);
    seller.Ask<A_AUCTION_REGIST_CANCEL>(R_AUCTION_REGIST_CANCEL{tradeNo});
    EXPECT_EQ(seller.code, E_AUCTION_CANCEL_FAIL_WAIT_TIME) << "somebody's gold is in it";
    Pass(10 * 60);
}

TEST_F(MarketTest, WhatCantBeSoldOrBoughtIsRefused) {
    const int locked = Give(seller, design), bound = Give(seller, design), foreign = Give(buyer, design);
    store.Run("UPDATE card SET isLock = 1 WHERE uid = ?", locked);
    store.Run("UPDATE card SET isTradeable = 0 WHERE uid = ?", bound);
    // A card of the line-up, made tradeable so that its place there is the reason left to refuse
    // it.
    const int playing = *store.Value<int>("SELECT min(uid) FROM card WHERE account = ? AND list = 1", seller.account());
    store.Run("UPDATE card SET isTradeable = 1 WHERE uid = ?", playing);
    // The offers differ in what is wrong with them, and the code shows which check refused them. A
    // negative price counts as too low. 999'999'999 is within the range, but even a hundredth of
    // it as a fee would be 9'999'999, far more than the seller's 100'000.
    const struct {
        R_AUCTION_REGIST request;
        ReturnCode code;
    } offers[] = {
        {{locked, price, 1, 0}, E_CARD_IS_LOCK},
        {{bound, price, 1, 0}, E_AUCTION_UNABLED_CARD},
        {{foreign, price, 1, 0}, E_CARD_INVALID_CARDUID},
        {{playing, 50'000, 1, 0}, E_MYCLUB_EXISTS_LINEUP},
        {{cardUID, price - 1, 1, 0}, E_AUCTION_INVALID_PRICE_UNDERFLOW},
        {{cardUID, -price, 1, 0}, E_AUCTION_INVALID_PRICE_UNDERFLOW},
        {{cardUID, 1'000'000'000, 1, 0}, E_AUCTION_INVALID_PRICE_RANGE},
        {{cardUID, price, 99, 0}, E_AUCTION_REGIST_FAIL_INVALID_GOODSTYPE},
        {{cardUID, price, 1, 2}, E_AUCTION_REGIST_FAIL_INVALID_GOODSTYPE},
        {{cardUID, 999'999'999, 3, 0}, E_GAMEMONEY_NOT_ENOUGH_GOLD},
    };
    for (auto& [request, code] : offers) {
        seller.Ask<A_AUCTION_REGIST>(request);
        EXPECT_EQ(seller.code, code) << "card " << request.cardUID << " for " << request.price;
    }
    EXPECT_EQ(Gold(seller), 100'000);

    const int64_t own = OnSale(SellType::Bid), fixed = OfNeighbour(design, 500, SellType::BuyOut);
    // Each wish is tried as a bid and as a purchase. The listing for bids refuses the buyer's
    // purchase at all three prices, and the one with a fixed price of 500 refuses bids, and
    // purchases for 499 as well as 501.
    const struct {
        Trader& who;
        int64_t tradeNo, price;
        ReturnCode bid, purchase;
    } wishes[] = {
        {seller, own, price, E_AUCTION_IS_SELLER, E_AUCTION_IS_SELLER},
        {buyer, 4711, price, E_AUCTION_INVALID_TRADENO, E_AUCTION_INVALID_TRADENO},
        {buyer, own, price - 1, E_AUCTION_INVALID_PRICE_UNDERFLOW, E_AUCTION_BUYOUT_FAIL_INVALID_GOODS},
        {buyer, own, 1'000'000'000, E_AUCTION_INVALID_PRICE_RANGE, E_AUCTION_BUYOUT_FAIL_INVALID_GOODS},
        {buyer, own, 900'000, E_GAMEMONEY_NOT_ENOUGH_GOLD, E_AUCTION_BUYOUT_FAIL_INVALID_GOODS},
        {buyer, fixed, 499, E_AUCTION_BID_FAIL_BUYOUT_GOODS, E_AUCTION_INVALID_PRICE_BUYOUT},
        {buyer, fixed, 501, E_AUCTION_BID_FAIL_BUYOUT_GOODS, E_AUCTION_INVALID_PRICE_BUYOUT},
    };
    for (auto& [who, tradeNo, offer, bid, purchase] : wishes) {
        SCOPED_TRACE(testing::Message() << offer << " for " << tradeNo);
        who.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, offer});
        EXPECT_EQ(who.code, bid);
        who.Ask<A_AUCTION_BUYOUT>(R_AUCTION_BUYOUT{tradeNo, offer});
        EXPECT_EQ(who.code, purchase);
    }
    EXPECT_EQ(Gold(buyer), 100'000);
}

TEST_F(MarketTest, FindsWhatIsAskedForInPages) {
    const int other = PlayerTBL::GetDatas()[1].cardTID;
    // Four with a fixed price and three for bids. With the one of the other design there are
    // eight, five on the first page and three on the second; page 99 is past the end and gives the
    // last one.
    for (int i = 0; i < 7; ++i) OfNeighbour(design, 500 + i, i % 2 ? SellType::Bid : SellType::BuyOut);
    const int64_t last = OfNeighbour(other, 700, SellType::Bid);
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{last, 700});

    auto front = buyer.Ask<A_AUCTION_DEFAULT_LIST>(R_AUCTION_DEFAULT_LIST{99}).page;
    EXPECT_EQ(front.maxPage, 2);
    EXPECT_EQ(front.currPage, 2);
    EXPECT_EQ(front.remainBidCount, 9);
    ASSERT_EQ(front.goods.size(), 3u);
    ASSERT_EQ(front.myBids.size(), 1u);
    EXPECT_EQ(front.myBids[0].tradeNo, last);

    // Type 0 is for bids and 1 for a fixed price. Seven listings of the design match both types,
    // but a page holds five. An empty list of cards or of types finds nothing rather than
    // everything.
    const struct {
        std::vector<int32_t> cards;
        std::vector<uint8_t> types;
        size_t found;
    } searches[] = {
        {{design}, {0, 1}, 5}, {{design}, {0}, 3}, {{design, other}, {0}, 4}, {{}, {0, 1}, 0}, {{other}, {}, 0}};
    for (auto& [cards, types, found] : searches) {
        R_AUCTION_SEARCH search{.sellTypes = types, .page = 1};
        search.cardTIDs.assign(cards.begin(), cards.end());
        EXPECT_EQ(buyer.Ask<A_AUCTION_SEARCH>(search).page.goods.size(), found);
    }
}

TEST_F(MarketTest, RemembersFavoritesAndWhatWaits) {
    const auto designs = PlayerTBL::GetDatas();
    for (int i = 0; i < 11; ++i)
        buyer.Ask<A_AUCTION_FAVORITE_PLAYER_ADD>(R_AUCTION_FAVORITE_PLAYER_ADD{designs[size_t(i)].cardTID});
    EXPECT_EQ(buyer.code, E_AUCTION_OVERFLOW_FAVORITE_PLAYER);
    buyer.Ask<A_AUCTION_FAVORITE_PLAYER_REMOVE>(R_AUCTION_FAVORITE_PLAYER_REMOVE{designs[3].cardTID});
    const int64_t tradeNo = OnSale(SellType::Bid);
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price});
    Pass(day);

    Trader again(*server, port, "lee");
    ASSERT_EQ(again.load.auctionInterests.size(), 9u);
    // The gap closes and the order stays: the fifth design has moved up to the place of the
    // fourth, which was removed.
    EXPECT_EQ(again.load.auctionInterests[3], designs[4].cardTID);
    auto waits = [](const Trader& trader, Notification::Type type) {
        return std::ranges::find(trader.load.notifications, +type, &GAMENOTI::type)->count;
    };
    EXPECT_EQ(waits(again, Notification::Type::MyClubAuctionBid), 1);
    EXPECT_EQ(waits(Trader(*server, port, "kim"), Notification::Type::MyClubAuctionRegist), 1);
}

TEST_F(MarketTest, WhoIsHereHearsOfTheEndAndPaysLessWithBookkeeping) {
    const int64_t tradeNo = OnSale(SellType::Bid);
    buyer.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, 10'000});
    Pass(hour);
    server->skippedSeconds += 2;
    int waiting = 0;
    // Nothing is asked here, the news has to come by itself. Updates that count no ended listing
    // are passed over, and if no more packets come, Await throws and ends the test.
    while (!waiting) {
        const auto news = seller.Await<E_GAMENOTI_UPDATE>().notifications;
        waiting = std::ranges::find(news, +Notification::Type::MyClubAuctionRegist, &GAMENOTI::type)->count;
    }
    EXPECT_EQ(waiting, 1);

    // The commission is reckoned when the seller collects, so a row written after the sale still
    // counts: 5% of 10'000 is 500, and a tenth less is 450.
    store.Run("INSERT INTO mastery (account, list, level) VALUES (?, 4, 5)", seller.account());
    EXPECT_EQ(CollectSale(seller, tradeNo).commissionPrice, 450) << "a tenth less than 5%";
}
