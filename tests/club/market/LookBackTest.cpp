// Past dealings, prices and weeks, as the service tells them and the player sees them.
#include <gmock/gmock.h>

#include "club/market/auction/history/MyClubAuctionHistoryBoxUI.h"
#include "club/market/auction/hotissue/MyClubAuctionHotIssueScene.h"
#include "facts/market/auction/HotIssueRules.h"
#include "protocol/club/Auction.h"
#include "service/market/Listings.h"
#include "service/server/Day.h"
#include "tests/club/InClub.h"

OTHER_POPUPS(MyClubScene)

using namespace Net::GProtocol;
using namespace Net;
using Service::Market::SellType;
using testing::ElementsAre;
using testing::Field;
namespace HotIssue = MyClub::HotIssue;

namespace {
struct LookBack : InClub {
    static constexpr int hour = 3600, day = 24 * hour, somebody = 500, neighbour = 1'000'001;

    void SetUp() override {
        InClub::SetUp();
        ASSERT_TRUE(Found());
    }
    // A sale that is over since so many seconds.
    void Sell(int64_t seller, int64_t buyer, int cardTID, int64_t price, int ago) {
        store.Run(
            "INSERT INTO listing (seller, sellType, price, opens, ends, due, tid, growth, card, closed, buyer,"
            " soldFor, isTaken) VALUES (?1, 0, ?2 / 2, unixepoch() - ?3 - 3600, unixepoch() - ?3,"
            " unixepoch() - ?3, ?4, '', 0, unixepoch() - ?3, ?5, iif(?5, ?2, 0), 1)",
            seller, price, ago, cardTID, buyer);
        const auto tradeNo = store.lastId();
        for (auto bidder : {int64_t(account()), buyer})
            if (bidder && bidder != seller)
                store.Run(
                    "INSERT OR IGNORE INTO bid (tradeNo, account, price, placed, isTaken)"
                    " VALUES (?, ?, ?, unixepoch() - ? - 60, 1)",
                    tradeNo, bidder, bidder == buyer ? price : price - 100, ago);
    }
    static int Design(int number) { return PlayerTBL::GetDatas()[size_t(number)].cardTID; }
    void Press(const char* name) { MainUI::GetUI(UI::MyClubScene)->object().FindBelow(name)->Get<Button>()->Click(); }
    bool Comes(std::string_view text) {
        return Until([=] { return Shows(text); });
    }
};

auto Line(int cardTID, int64_t price, int64_t highPrice, MyClub::AuctionHistory::State state) {
    using MyClub::AuctionHistory;
    return AllOf(Field(&AuctionHistory::cardTID, cardTID), Field(&AuctionHistory::price, price),
                 Field(&AuctionHistory::highPrice, highPrice), Field(&AuctionHistory::state, state));
}
}  // namespace

TEST(HotIssueWeeks, BeginOnMondays) {
    EXPECT_EQ(HotIssue::StartOfWeek(DateTime::Of(2026, 5, 12, 23)), 20260511);
    EXPECT_EQ(HotIssue::StartOfWeek(DateTime::Of(2026, 5, 17, 23)), 20260511);
    EXPECT_EQ(HotIssue::GetWeekAfter(20260105, -1), 20251229);
}

TEST_F(LookBack, TellsAPlayerHowHisOwnDealingsEnded) {
    using enum MyClub::AuctionHistory::State;
    Sell(neighbour, account(), Design(1), 5000, 2 * day);
    Sell(neighbour, somebody, Design(2), 7000, day);
    Sell(account(), somebody, Design(3), 900, hour);
    Sell(account(), 0, Design(4), 800, 2 * hour);
    EXPECT_THAT(ToHistory(Ask<A_AUCTION_HISTORY_BUY>(R_AUCTION_HISTORY_BUY()).deals),
                ElementsAre(Line(Design(2), 6900, 7000, Fail), Line(Design(1), 5000, 5000, Success)));
    EXPECT_THAT(ToHistory(Ask<A_AUCTION_HISTORY_REGIST>(R_AUCTION_HISTORY_REGIST()).deals),
                ElementsAre(Line(Design(3), 450, 900, Success), Line(Design(4), 400, 0, Fail)));
}

TEST_F(LookBack, LeadsThroughFourWeeksAndAsksForEachOnce) {
    int asked = 0;
    const int heard =
        DataGlobalProtocol::Received(A_AUCTION_HOT_ISSUE_PLAYER::id).Add([&](const Net::Result&) { ++asked; });
    ASSERT_TRUE(Visit(Place::AuctionHotIssue));
    for (const char* week : {"May, week 1", "April, week 4", "April, week 3", "April, week 2"}) {
        EXPECT_TRUE(Comes(week)) << week;
        EXPECT_FALSE(Shows("Nobody stood out")) << week;
        Press("Previous");
    }
    EXPECT_TRUE(Shows("2026.04.13 – 2026.04.19")) << "there is nothing older";
    for (int week = 0; week < 4; ++week) Press("Next");
    EXPECT_TRUE(Shows("May, week 1")) << "nor newer";
    EXPECT_EQ(asked, 4);
    DataGlobalProtocol::Received(A_AUCTION_HOT_ISSUE_PLAYER::id).Remove(heard);
    scene()->OnBack();
    EXPECT_EQ(where(), Place::MainMenu);
}

TEST_F(LookBack, TalksOfPlayersAsOfNeighbours) {
    Sell(account(), neighbour, Design(5), 1'234'567, 5 * day);
    ASSERT_TRUE(Visit(Place::AuctionHotIssue));
    EXPECT_TRUE(Comes("Sold for 1,234,567 gold"));
}
