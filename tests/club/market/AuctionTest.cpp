#include "cards/PlayerFactory.h"
#include "club/market/auction/AuctionUtility.h"
#include "club/market/auction/boxes/AuctionBidBoxUI.h"
#include "club/market/auction/page/AuctionWords.h"
#include "club/market/auction/page/MyClubAuctionPageUI.h"
#include "facts/notification/Notification.h"
#include "net/Packet.h"
#include "protocol/packets/AuctionPackets.h"
#include "runtime/object/Signal.h"
#include "tests/club/InClub.h"
#include "texts/AuctionPages.h"

OTHER_POPUPS(AuctionBidBoxUI)

namespace {
using MyClub::AuctionGoods, MyClub::AuctionListType, MyClub::SellType;
using Net::AuctionListKind;
using namespace Net;
using OwnGoods = Net::AUCTION_GOODS<AuctionListKind::Own>;

struct AuctionWordsTest : testing::Test {};

// The player's lists with answers as the service gives them.
struct AuctionTest : InClub {
    static constexpr int anybody = 1176191, somebodyElse = 1104190;

    void SetUp() override {
        InClub::SetUp();
        ASSERT_TRUE(Found());
    }
    // Until the service has told its own, empty list.
    bool Open(Place place, uint16_t list) {
        return Visit(place) && Until([list] { return !Packet::IsLock(list); });
    }
    static OwnGoods Offer(int64_t tradeNo, int remainSec, int waitingSec = 0, int64_t highPrice = 0, int buyer = 0) {
        OwnGoods goods;
        goods.tradeNo = tradeNo;
        goods.userKey_Regist = account();
        goods.startPrice = 1000 * tradeNo;
        goods.highPrice = highPrice;
        goods.userKey_Buy = buyer;
        goods.cardTID = anybody;
        goods.remainSec = remainSec;
        goods.waitingSec = waitingSec;
        return goods;
    }
    static std::vector<int64_t> Numbers(const MyClub::AuctionList& list) {
        std::vector<int64_t> numbers;
        for (auto& goods : list.lst) numbers.push_back(goods.tradeNo);
        return numbers;
    }
    static void Press(const char* name) { scene()->sceneUI->object().FindBelow(name)->GetBelow<Button>()->onClick(); }
    static void Pass(int seconds) {
        Clock::MoveDate(TimeSpan::FromSeconds(seconds));
        Stage::Frame(0);
    }
};
}  // namespace

TEST_F(AuctionWordsTest, SayWhatThePlayerCanDo) {
    constexpr int over = 0, runs = 100, waits = 200, me = 0, other = 1;
    struct Case {
        AuctionListType list;
        SellType type;
        int time, seller, buyer;
        int64_t highPrice;
        bool hasBid;
        MyClub::AuctionWords expected;
    };
    using List = AuctionListType;
    using enum SellType;
    const Case cases[] = {
        {List::Recruit,
         Bid,
         runs,
         other,
         other,
         0,
         false,
         {Texts::bids, true, Texts::asked, 500, Texts::makeDeal, true}},
        {List::Recruit,
         Bid,
         runs,
         other,
         other,
         0,
         true,
         {Texts::bids, true, Texts::asked, 500, Texts::youHaveBid, false}},
        {List::Interest, Bid, runs, me, other, 0, false, {Texts::bids, true, Texts::asked, 500, Texts::onSale, false}},
        {List::Recruit,
         BuyOut,
         waits,
         other,
         other,
         0,
         false,
         {Texts::notOnSaleYet, false, Texts::priceAsked, 500, Texts::saleOpensSoon, false}},
        {List::Recruit, BuyOut, over, other, other, 900, false, {}},
        {List::Bid, Bid, runs, other, other, 700, true, {Texts::bids, true, Texts::yourBid, 700, Texts::onSale}},
        {List::Bid,
         Bid,
         over,
         other,
         other,
         700,
         true,
         {Texts::bids, true, Texts::yourBid, 700, Texts::takeGoldBack, true}},
        {List::Bid, Bid, over, other, me, 700, true, {Texts::bids, true, Texts::yourBid, 700, Texts::takeCard, true}},
        {List::Bid,
         BuyOut,
         over,
         other,
         me,
         500,
         true,
         {Texts::forFixedPrice, false, Texts::asked, 500, Texts::takeCard, true}},
        {List::Regist,
         Bid,
         waits,
         me,
         other,
         0,
         false,
         {Texts::notOnSaleYet, false, Texts::asked, 500, Texts::takeBack, true}},
        {List::Regist, Bid, runs, me, other, 0, false, {Texts::bids, true, Texts::asked, 500, Texts::onSale, false}},
        {List::Regist,
         Bid,
         over,
         me,
         other,
         0,
         false,
         {Texts::nobodyMadeBid, false, Texts::asked, 500, Texts::takeCard, true}},
        {List::Regist,
         Bid,
         over,
         me,
         other,
         800,
         false,
         {Texts::bidsAtTheEnd, true, Texts::soldFor, 800, Texts::takeGold, true}},
        {List::Regist,
         BuyOut,
         over,
         me,
         other,
         500,
         false,
         {Texts::forFixedPrice, false, Texts::soldFor, 500, Texts::takeGold, true}}};
    UserInfo::Inst().account.accountID = me;
    for (auto& each : cases) {
        AuctionGoods goods;
        goods.sellType = each.type;
        goods.userKey_Regist = each.seller;
        goods.userKey_Buy = each.buyer;
        goods.startPrice = 500;
        goods.highPrice = each.highPrice;
        goods.hasBid = each.hasBid;
        goods.ActiveTimer(each.time == waits ? 60 : 0, each.time == over ? 0 : 100);
        EXPECT_EQ(MyClub::WordsOf(goods, each.list), each.expected) << "case " << &each - cases;
    }
}

TEST_F(AuctionTest, OffersTellWhatWaitsToBeCollectedFirst) {
    ASSERT_TRUE(Open(Place::AuctionRegist, R_AUCTION_REGIST_LIST::id));
    Hear(Net::A_AUCTION_REGIST_LIST{{Offer(1, 95), Offer(2, 3600, 0, 5000, 77), Offer(3, 500, 300)}});
    Frames(1);
    EXPECT_EQ(Numbers(club().auctionMgr.regist), (std::vector<int64_t>{2, 3, 1})) << "the second is sold";
    EXPECT_TRUE(Shows("7/10"));
    EXPECT_TRUE(Shows("1/2"));
    EXPECT_TRUE(Shows("5,000"));
    EXPECT_TRUE(Shows("Take back"));
    EXPECT_TRUE(Shows("Sell a card you can spare."));
    EXPECT_TRUE(Shows("1 min")) << "five more seconds than it was told";
}

TEST_F(AuctionTest, BidsTurnTheirPagesAndAskAgainOnceOneIsOver) {
    ASSERT_TRUE(Open(Place::AuctionBid, R_AUCTION_BID_LIST::id));
    Net::A_AUCTION_BID_LIST bids{3, 10};
    for (int i = 1; i <= 12; ++i) {
        bids.goods.push_back(Offer(i, i == 12 ? 20 : 3600, 0, 100 * i));
        bids.goods.back().userKey_Regist = 77;
    }
    Hear(bids);
    Frames(1);
    Press("Next");
    Press("Next");
    EXPECT_TRUE(Shows("3/3") && Shows("1,200") && !Shows("1,000")) << "the last two";
    Press("Prev");
    EXPECT_TRUE(Shows("2/3") && Shows("1,000") && !Shows("1,200"));
    Press("Next");

    Pass(24);
    EXPECT_FALSE(Packet::IsLock(R_AUCTION_BID_LIST::id)) << "the service has five seconds to close it";
    Pass(1);
    EXPECT_TRUE(Packet::IsLock(R_AUCTION_BID_LIST::id));
    EXPECT_TRUE(Shows("Take gold back")) << "somebody bid more";
    Packet::Unlock(R_AUCTION_BID_LIST::id);
    Pass(5);
    EXPECT_FALSE(Packet::IsLock(R_AUCTION_BID_LIST::id)) << "it is told once";
    Hear(Net::A_AUCTION_BID_LIST{3, 10});
    Frames(1);
    EXPECT_TRUE(Shows("You haven't bid for anybody") && Shows("1/1"));
}

TEST_F(AuctionTest, ADealThatIsMadeMeanwhileIsSeenAtOnce) {
    auto& news = *DataCenter::Inst::notificationMgr;
    for (auto [place, list, dealsMade] :
         {std::tuple(Place::AuctionRegist, R_AUCTION_REGIST_LIST::id, Notification::Type::MyClubAuctionRegist),
          {Place::AuctionBid, R_AUCTION_BID_LIST::id, Notification::Type::MyClubAuctionBid}}) {
        ASSERT_TRUE(Open(place, list));
        news.AddDataByClient(dealsMade, 1);
        news.Refresh();
        Signal::TellAll();
        EXPECT_TRUE(Packet::IsLock(list));
        ASSERT_TRUE(Until([list] { return !Packet::IsLock(list); }));
        news.Refresh();
        Signal::TellAll();
        EXPECT_FALSE(Packet::IsLock(list)) << "nothing has changed";
    }
}

TEST_F(AuctionTest, RefreshRestsWhileItsAnswerComes) {
    ASSERT_TRUE(Open(Place::AuctionBid, R_AUCTION_BID_LIST::id));
    Hear(Net::A_AUCTION_BID_LIST{3, 10});
    Press("Refresh");
    EXPECT_TRUE(Packet::IsLock(R_AUCTION_BID_LIST::id));
    EXPECT_TRUE(Shows("Refresh (10)"));
    Hear(Net::A_AUCTION_BID_LIST{3, 10});
    Pass(10);
    EXPECT_TRUE(Shows("Refresh (0)"));
    Pass(1);
    EXPECT_TRUE(Shows("\"Refresh\""));
}

TEST_F(AuctionTest, FavouritesAreLetGoAfterAQuestionAndHaveTheirLimit) {
    using MyClub::Utility::OnInterestCheck;
    ASSERT_TRUE(Visit());
    auto& favourites = club().auctionMgr.interest;
    auto card = PlayerFactory::BuildNewCard(anybody), other = PlayerFactory::BuildNewCard(somebodyElse);
    OnInterestCheck(card);
    EXPECT_TRUE(Told().empty() && Packet::IsLock(R_AUCTION_FAVORITE_PLAYER_ADD::id));
    Hear(Net::A_AUCTION_FAVORITE_PLAYER_ADD{anybody});
    while (!favourites.isMax()) favourites.AddInterest(1);

    OnInterestCheck(other);
    EXPECT_FALSE(Packet::IsLock(R_AUCTION_FAVORITE_PLAYER_ADD::id));
    EXPECT_EQ(Agree(), "You can follow up to " + std::to_string(favourites.maxCount()) + " players. Let one go first.");
    OnInterestCheck(card);
    EXPECT_FALSE(Packet::IsLock(R_AUCTION_FAVORITE_PLAYER_REMOVE::id));
    Agree();
    EXPECT_TRUE(Packet::IsLock(R_AUCTION_FAVORITE_PLAYER_REMOVE::id));
    Hear(Net::A_AUCTION_FAVORITE_PLAYER_REMOVE{anybody});
    EXPECT_FALSE(favourites.IsInterest(anybody));
}

TEST_F(AuctionTest, TellsWhyACardCannotBeSold) {
    using namespace MyClub::Utility;
    int locked = Give(somebodyElse), untradeable = Give(somebodyElse), free = Give(anybody);
    ASSERT_TRUE(Reload());
    roster().FindCard(locked)->isLock = true;
    roster().FindCard(untradeable)->cardTradeable = false;
    SmallCardListBoxUI::SetInfo pick{.isMyPlayer = true,
                                     .lstPlayerBase = GetAuctionRegistable(roster().GetInvenPlayers()),
                                     .whatForbids = WhatForbidsToSell};
    EXPECT_EQ(pick.Listed().size(), 3u);
    for (auto [uid, reason] :
         {std::pair{locked, Texts::unlockToSell}, {untradeable, Texts::cardCannotBeSold}, {free, 0}})
        EXPECT_EQ(pick.ObstacleTo(*roster().FindCard(uid)).msgNo, reason);
}

TEST_F(AuctionTest, WhoHasNoBidsLeftCanStillBuyAtOnce) {
    ASSERT_TRUE(Visit());
    Net::A_AUCTION_GOODS_INFO goods;
    goods.cardTID = anybody;
    goods.startPrice = 4321;
    AuctionBidBoxUI::OpenFor(goods);
    EXPECT_EQ(Told().size(), 1u);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::AuctionBidBoxUI));
    goods.sellType = +SellType::BuyOut;
    AuctionBidBoxUI::OpenFor(goods);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::AuctionBidBoxUI));
    EXPECT_TRUE(Shows("4,321"));
}
