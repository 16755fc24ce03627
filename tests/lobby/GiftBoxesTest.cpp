#include "lobby/attendance/AttendanceBox_NewUserUI.h"
#include "lobby/shop/offers/ShopConditionListBoxUI.h"
#include "lobby/vip/VIPViewBoxUI.h"
#include "runtime/ui/ScrollRect.h"
#include "tests/lobby/Lobby.h"
#include "ui/offers/ShopConditionBoxUI.h"

OTHER_POPUPS(AttendanceBox_NewUserUI)

namespace {
struct GiftBoxes : WithLobby {
    using Type = AttendanceManager::Type;

    static void Card(Type type, int days, int myDay, int giftDay) {
        Attendance::ServerInfoData info{.myDay = myDay};
        for (int day = 1; day <= days; ++day) info.schedules.push_back({day, 1, 100});
        auto& cards = *DataCenter::Inst::attendanceMgr;
        cards.SetServerRewardRecvData(type, {.recvDay = giftDay, .rewardItemTID = 1, .rewardItemCount = 100});
        cards.SetInfo(type, info);
    }
};
}  // namespace

TEST_F(GiftBoxes, NoStampCardTrapsThePlayer) {
    struct {
        const char* what;
        int days, myDay, giftDay;
        bool told;
    } cases[] = {{"no days", 0, 0, 1, false},
                 {"over", 7, 8, 8, false},
                 {"a day that it hasn't", 7, 3, 9, true},
                 {"more days than places", 30, 30, 30, true}};
    for (auto [what, days, myDay, giftDay, told] : cases) {
        Card(Type::Normal, days, myDay, giftDay);
        AttendanceBoxUI::Open();
        Touch("StampCard");
        EXPECT_EQ(MainUI::IsActiveUI(UI::MessageBox), told) << what;
        if (told) Touch("ok"), Touch("StampCard");
        EXPECT_FALSE(Sees("StampCard")) << what;
    }
}

TEST_F(GiftBoxes, WhoIsBackGetsACardOfHisOwn) {
    Card(Type::ComeBackUser, 7, 3, 3);
    AttendanceBox_NewUserUI::Open(false);
    Frames(1);
    auto& box = MainUI::GetUI(UI::AttendanceBox_NewUserUI)->object();
    EXPECT_TRUE(Shows(box, "Welcome back"));
    EXPECT_FALSE(Shows(box, "Rookie week"));
    EXPECT_TRUE(Shows(box, "Gifts still to come: 4"));
    Look("welcome-back");
}

TEST_F(GiftBoxes, AnOfferGoesAtItsEndWithoutAnAnswer) {
    int closed = 0;
    auto box = ShopConditionBoxUI::Open(Offer(3), [&] { ++closed; });
    Seconds(2);
    EXPECT_TRUE(box->isActive());
    Seconds(2);
    EXPECT_FALSE(box->isActive());
    EXPECT_EQ(closed, 0);

    ShopConditionBoxUI::Open(Offer(0), [&] { ++closed; });
    Seconds(1);
    EXPECT_TRUE(box->isActive()) << "one that was over doesn't count";
    MainUI::Shuts();
    EXPECT_EQ(closed, 1);
}

TEST_F(GiftBoxes, TheListOfOffersScrollsFromFiveAndHasOneChosen) {
    for (int count = 1; count <= 5; ++count) {
        auto offer = Offer(count * 4000);
        offer.tID = count;
        offer.name = Format("Offer number {0}", count);
        ShopManager::Inst().conditionMgr.Add(offer);
        auto box = ShopConditionListBoxUI::Open();
        EXPECT_EQ(box->object().GetBelow<ScrollRect>()->Enabled(), count == 5);
    }
    Seconds(0.3f);
    Touch("Offer2");
    EXPECT_TRUE(Sees("Offer2/Chosen"));
    EXPECT_FALSE(Sees("Offer0/Chosen"));
    Look("offers");
}

TEST_F(GiftBoxes, ThePassOpensAtTodaysWeekAndStampsItOnce) {
    VIPViewBoxUI::Active({.tID = 1, .todayStep = 12, .isVIP = true, .isAnimation = true, .lstRewardDays = {1, 8, 12}});
    Frames(1);
    EXPECT_FALSE(Sees("Day12/Stamped"));
    Seconds(1);
    for (auto* shown : {"Day8/Stamped", "Day9/Missed", "Day12/Stamped"}) EXPECT_TRUE(Sees(shown)) << shown;
    for (auto* hidden : {"Day13/Missed", "Day13/Stamped", "AtOnce", "Week5"}) EXPECT_FALSE(Sees(hidden)) << hidden;
    Touch("Week1");
    EXPECT_TRUE(Sees("AtOnce/Stamped"));

    VIPViewBoxUI::Active({.tID = 1, .todayStep = 30, .isVIP = true});
    Frames(1);
    EXPECT_TRUE(Sees("Day28")) << "days beyond the last whole week show that one";
    VIPViewBoxUI::Open(1, false);
    Frames(1);
    EXPECT_TRUE(Sees("AtOnce"));
    EXPECT_FALSE(Sees("Stamped") || Sees("Missed"));
}
