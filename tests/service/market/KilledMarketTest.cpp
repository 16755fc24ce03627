/*
 * Kills a running service while it handles a request to list a card, to collect from an auction or
 * to open a letter, and then looks whether the request was carried out wholly or not at all.
 * Auctions that have already ended are written straight into the store before the service starts.
 * Where a request is sent a second time, the first may or may not have counted, so the test judges
 * by the letters, cards and gold at the end and not by the answers.
 */
#include "protocol/packets/AuctionPackets.h"
#include "protocol/packets/MailPackets.h"
#include "service/market/Listings.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "tests/club/ServiceProcess.h"

using namespace Net;
using enum Net::ReturnCode;
using Service::Market::SellType;

namespace {
// Cards and gold change hands exactly once, also when the service is killed while it deals with them.
struct KilledMarket : WithClub {
    // The club begins with exactly 100'000 gold and no letters, since the tests count both.
    void SetUp() override {
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        SetMoney(MoneyType::Gold, 100'000);
        store.Run("DELETE FROM letter");
    }
    // An auction that ended an hour ago.
    int64_t Ended(int64_t seller, int64_t buyer) {
        constexpr int hour = 3600;
        auto& player = *server->Find(account());
        const int64_t now = Service::Day::UnixNow();
        const int cardTID = batter(0)->cardTID();
        const int64_t tradeNo = Service::Market::Add(player, {.seller = seller,
                                                              .price = price,
                                                              .opens = now - 2 * hour,
                                                              .ends = now - hour,
                                                              .cardTID = cardTID,
                                                              .cardUID = Service::Cards::Make(player, cardTID, {})});
        // The bid goes into the book directly and takes no gold from the buyer's wallet, so the
        // final sum needs no term for what he bought.
        Service::Market::AddBid(player, tradeNo, buyer, price, now - 2 * hour);
        return tradeNo;
    }
    static constexpr int64_t price = 900'000;  // more than any other neighbour gives
    std::vector<MailData> Letters() { return Ask<A_MAILITEM_LIST>(R_MAILITEM_LIST{1, 200}).mailDatas; }

    static constexpr int64_t neighbour = Service::Neighbours::firstAccount + 1;
    static constexpr useconds_t graces[] = {0, 4'000, 60'000};  // before the request is read, meanwhile, and after
};
}  // namespace

TEST_F(KilledMarket, PutsACardUpOrLeavesIt) {
    const int cards[] = {Give(batter(0)->cardTID()), Give(batter(1)->cardTID()), Give(batter(2)->cardTID())};
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start());
    size_t listed = 0;
    for (int i = 0; i < 3; ++i) {
        const int64_t gold = money(MoneyType::Gold);
        service.KillDuring(R_AUCTION_REGIST{cards[i], 50'000, 1, 0}, graces[i]);
        // Whether the card is still in the club tells which way the kill went, and the auction's
        // list and the fee must both agree with it.
        const bool isInClub = bool(roster().FindCard(cards[i]));
        listed += !isInClub;
        EXPECT_EQ(Ask<A_AUCTION_REGIST_LIST>(R_AUCTION_REGIST_LIST()).goods.size(), listed);
        EXPECT_EQ(money(MoneyType::Gold) < gold, !isInClub) << "the fee";
    }
    EXPECT_GT(listed, 0u) << "at least the last was heard";
}

TEST_F(KilledMarket, PaysAndDeliversOnce) {
    int64_t sold[3], bought[3];
    for (int64_t& tradeNo : sold) tradeNo = Ended(account(), neighbour);
    for (int64_t& tradeNo : bought) tradeNo = Ended(neighbour, account());
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start());
    for (int i = 0; i < 3; ++i) {
        service.KillDuring(R_AUCTION_RECV_SELLER{sold[i]}, graces[i]);
        // Asked again after the kill: if the first request was carried out this one must change
        // nothing, otherwise it does the work now.
        Ask<A_AUCTION_RECV_SELLER>(R_AUCTION_RECV_SELLER{sold[i]});
        service.KillDuring(R_AUCTION_RECV_BIDDER{bought[i]}, graces[i]);
        Ask<A_AUCTION_RECV_BIDDER>(R_AUCTION_RECV_BIDDER{bought[i]});
    }
    const auto letters = Letters();
    // Three sales and three purchases make one letter each; a seventh would mean that something
    // was handed out twice.
    ASSERT_EQ(letters.size(), 6u);

    const size_t cards = roster().GetPlayers().size();
    for (size_t i = 0; i < letters.size(); ++i) {
        service.KillDuring(R_MAILITEM_RECV{{letters[i].mailUID}}, graces[i % 3]);
        Ask<A_MAILITEM_RECV>(R_MAILITEM_RECV{{letters[i].mailUID}});
    }
    ASSERT_TRUE(Reload());
    EXPECT_TRUE(Letters().empty());
    EXPECT_EQ(roster().GetPlayers().size(), cards + 3);
    // Three sales of 900'000 less 5% bring 2'565'000, which makes 2'665'000 with the gold at the
    // start.
    EXPECT_EQ(money(MoneyType::Gold), 100'000 + 3 * price * 95 / 100);
}
