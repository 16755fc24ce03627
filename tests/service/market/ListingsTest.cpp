/*
 * Writes listings and bids straight into the auction's book, moves the clock and reads how the
 * listings ended. Bids are entered ahead with the time at which they count, so one book can be
 * looked at before and after they fall due. After is the way to move on: it shifts the time,
 * brings the book up to it and only then reads the listing.
 */
#include "service/market/Listings.h"

#include "runtime/base/Clock.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "tests/club/Club.h"

using namespace Service;
using Market::SellType;

namespace {
constexpr int64_t seller = Neighbours::firstAccount + 1, rival = seller + 1;
constexpr int hour = 3600;

// The auction's book, as neighbours write in it.
struct ListingsTest : WithClub {
    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        design = PlayerTBL::GetDatas()[0].cardTID;
    }
    Session& player() { return *server->Find(account()); }
    int64_t PutUp(SellType type, int64_t price) {
        const int64_t now = Day::UnixNow();
        const Cards::Growth growth{.exp = 12, .trainingCount = 1, .trainingStats = {3}, .skillTIDs = {101, 0, 0}};
        return Market::Add(player(), {.seller = seller,
                                      .sellType = type,
                                      .price = price,
                                      .opens = now,
                                      .ends = now + hour,
                                      .cardTID = design,
                                      .growth = growth,
                                      .cardUID = Cards::Make(player(), design, growth)});
    }
    // That long from now on.
    Market::Listing After(int seconds, int64_t tradeNo) {
        // Calls add up: After(400) and then After(2 * hour) look at the book 7'600 seconds after
        // the start. The trade number must be one that PutUp gave.
        Clock::MoveDate(TimeSpan::FromSeconds(seconds));
        Market::Now(player());
        return *Market::Find(player(), tradeNo);
    }
    bool isThere(int cardUID) { return store.Value<int>("SELECT 1 FROM card WHERE uid = ?", cardUID).has_value(); }

    int design = 0;
};
}  // namespace

TEST_F(ListingsTest, GoToTheHighestBidOfTheFirst) {
    const int64_t tradeNo = PutUp(SellType::Bid, 500), now = Day::UnixNow();
    // The later of the two equal bids is entered first, so the winner can't come from the order of
    // entry. After 400 seconds the bids of 300 and 10 count and the one of 600 doesn't, which
    // makes two.
    Market::AddBid(player(), tradeNo, rival, 700, now + 600);
    Market::AddBid(player(), tradeNo, account(), 700, now + 300);
    Market::AddBid(player(), tradeNo, rival + 1, 650, now + 10);

    EXPECT_FALSE(After(400, tradeNo).isOver());
    EXPECT_EQ(Market::BidCount(player(), tradeNo), 2);
    const auto sold = After(2 * hour, tradeNo);
    EXPECT_EQ(sold.closed, now + hour) << "as if somebody had looked";
    EXPECT_EQ(sold.buyer, account());
    EXPECT_EQ(sold.soldFor, 700);
    EXPECT_EQ(sold.growth.trainingStats[0], 3);
    EXPECT_TRUE(sold.cardUID) << "it waits for him";
    EXPECT_EQ(Market::PricesOf(player(), design, 0).min, 700) << "among neighbours he is dearer";
    EXPECT_NE(Market::PricesOf(player(), design, 2).min, 700) << "an enhanced card isn't sold for that";
    EXPECT_EQ(After(-30 * hour, tradeNo).closed, now + hour) << "a clock that is set back opens nothing again";
}

TEST_F(ListingsTest, GoToTheFirstWhoPaysAFixedPrice) {
    const int64_t tradeNo = PutUp(SellType::BuyOut, 500), unsold = PutUp(SellType::BuyOut, 900);
    const int64_t now = Day::UnixNow();
    Market::AddBid(player(), tradeNo, rival, 500, now + 600);
    Market::AddBid(player(), tradeNo, rival + 1, 500, now + 300);
    // Both uids are noted while the listings still run, for the cards are looked up after the
    // sale.
    const int soldUID = Market::Find(player(), tradeNo)->cardUID, unsoldUID = Market::Find(player(), unsold)->cardUID;

    EXPECT_FALSE(After(299, tradeNo).isOver());
    // One second more makes 300, and a bid counts from its very second on. It closes the listing,
    // though the bid of 600 was entered first.
    const auto sold = After(1, tradeNo);
    EXPECT_EQ(sold.closed, now + 300);
    EXPECT_EQ(sold.buyer, rival + 1);
    EXPECT_TRUE(isThere(unsoldUID) && !isThere(soldUID)) << "what neighbours buy is gone";
    EXPECT_FALSE(After(hour, unsold).isSold());
    EXPECT_FALSE(isThere(unsoldUID)) << "and what they don't sell";
}
