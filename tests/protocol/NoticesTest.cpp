#include "protocol/lobby/Notices.h"

#include <gmock/gmock.h>

#include "facts/lobby/BusinessEvent.h"
#include "facts/lobby/VIP.h"
#include "facts/notification/BroadCastManager.h"
#include "net/Request.h"
#include "protocol/packets/NoticePackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/packets/VipPackets.h"
#include "protocol/shop/Shop.h"
#include "tests/protocol/Player.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
struct Notices : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    template <class Event>
    void Tell(const Event& event) {
        server->Find(UserInfo::Inst().accountID())->Send(event);
        Net::Ask<A_VIP_INFO>(R_VIP_INFO(), [](auto&) {});  // what is sent goes out with the next answer
        ASSERT_TRUE(Answered(Event::id));
    }
    std::vector<int> DaysOfTicket(int TID) {
        std::vector<int> days;
        Net::Ask<A_VIP_INFO>(R_VIP_INFO{TID}, [&](auto& pass) { days = pass.checkDays; });
        EXPECT_TRUE(Answered(A_VIP_INFO::id));
        return days;
    }
    int gifts() { return *store.Value<int>("SELECT count(*) FROM vipReward"); }
};
}  // namespace

TEST_F(Notices, BroadcastsWaitInTheirOrder) {
    auto& waiting = BroadCastManager::Inst();
    waiting.CleanUp();
    Tell(Net::E_BROADCAST_MESSAGE{2101, "Kim", 1000190, 3, 44});
    Tell(Net::E_BROADCAST_MESSAGE{2104, "Lee", 1000200, 5, 0});
    auto first = waiting.Pop();
    EXPECT_EQ(first->extraValues.userName, "Kim");
    EXPECT_EQ(first->extraValues.amount, 44);
    EXPECT_EQ(waiting.Pop()->extraValues.count, 5);
    EXPECT_FALSE(waiting.isUpdate());
}

TEST_F(Notices, AnOperatorCanTakeThingsBack) {
    auto& items = ItemManager::Inst();
    auto item = items.GetItemByTID(10);
    MainUI::SettingMessageBoxUI();
    Tell(Net::E_MANAGE_FORCE_DELETE_INVEN_ITEM{{{4711, 1}, {item->itemUID, 1000}}, {{item->itemUID, 1}}});
    EXPECT_FALSE(items.GetItemByTID(10));
    EXPECT_THAT(Shown(), testing::HasSubstr("taken this back"));
    Tell(Net::E_MANAGE_FORCE_DEDUCT_MONEY{{{0, 0, 70}}, {{0, 0, 5}}});
    EXPECT_EQ(UserInfo::Inst().accountMoney.GetValue(MoneyType::Gold), 5);
    EXPECT_THAT(Shown(), testing::HasSubstr("70"));
    Tell(Net::E_MANAGE_FORCE_NICKNAME_CHANGE{"Renamed"});
    EXPECT_EQ(UserInfo::Inst().account.accountName, "Renamed");
}

TEST_F(Notices, HotTimesReplaceEachOther) {
    using BusinessEvent::Type;
    auto& events = *DataCenter::Inst::eventMgr;
    Tell(Net::E_HOTTIME_EVENT_UPDATE{{{1, 2, 60}, {3, 9, 60}, {2, 0, 60}, {-1, 2, 60}}});
    EXPECT_EQ(events.Get(Type::HotTime_VersusAction_Gold)->value.rewardRate, 2);
    EXPECT_FALSE(events.Get(Type::HotTime_VersusHighlight_Gold)->isValid()) << "pays nothing";
    EXPECT_FALSE(events.Get(Type::Max));
    Tell(Net::E_HOTTIME_EVENT_UPDATE{{{1, 3, 0}}});
    EXPECT_FALSE(events.Get(Type::HotTime_VersusAction_Gold)->isValid()) << "over";
}

TEST_F(Notices, ASeasonTicketGivesSomethingEachDay) {
    constexpr int seasonTicket = 110, ticket = 1;
    using State = BusinessEvent::VIP::State;
    store.Run("UPDATE wallet SET amount = 10000");
    OnSend_R_SHOP_BUY(seasonTicket, 0, false, false);
    ASSERT_TRUE(Answered(A_VIP_INFO::id)) << "asked for when the ticket comes";
    auto& vip = *DataCenter::Inst::vip;
    EXPECT_TRUE(vip.isVIP());
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM letter"), 1);
    EXPECT_FALSE(vip.Stamp()) << "it was shown with the ticket";
    EXPECT_EQ(DaysOfTicket(ticket), std::vector{1});
    OnSend_R_SHOP_BUY(seasonTicket, 0, false, false);
    EXPECT_EQ(Code(A_SHOP_BUY::id), E_SHOP_BUYCOUNT_IS_OVER);

    auto nextLogin = [&](int daysLater) {
        store.Run("UPDATE vip SET firstDay = firstDay - ?", daysLater);
        net.Initialize();
        Forget();
        EXPECT_TRUE(Enter());
        OnSend_N_LOGIN_EVENT();
        return DaysOfTicket(ticket);
    };
    nextLogin(0);
    EXPECT_EQ(gifts(), 1) << "today's was given";
    EXPECT_EQ(DataCenter::Inst::vip->vipData->state, State::Already);
    EXPECT_EQ(nextLogin(2), (std::vector{1, 3}));
    EXPECT_EQ(gifts(), 2) << "who misses a day misses its gift";
    store.Run("UPDATE vip SET firstDay = firstDay - 1");
    EXPECT_EQ(DaysOfTicket(ticket), (std::vector{1, 3, 4}));
    EXPECT_EQ(gifts(), 3) << "who stays past midnight misses nothing";
    nextLogin(26);
    EXPECT_EQ(gifts(), 3);
    EXPECT_FALSE(DataCenter::Inst::vip->isVIP()) << "over";
}

TEST_F(Notices, ABadgeIsGoneOnceItWasSeen) {
    auto type = Notification::Type::GameEmblem;
    store.Run("UPDATE wallet SET amount = 100000");
    OnSend_R_SHOP_BUY(302, 0, false, false);
    ASSERT_TRUE(Answered(A_SHOP_BUY::id));
    EXPECT_FALSE(DataCenter::Inst::notificationMgr->IsValid(type));
    auto enterAgain = [&] {
        net.Initialize();
        Forget();
        return Enter();
    };
    store.Run("UPDATE look SET expires = unixepoch() - 1");
    ASSERT_TRUE(enterAgain());
    EXPECT_TRUE(DataCenter::Inst::notificationMgr->IsValid(type)) << "an emblem has run out";
    OnSend_N_GAMENOTI_UPDATE(type);
    Frames(5);
    ASSERT_TRUE(enterAgain());
    EXPECT_FALSE(DataCenter::Inst::notificationMgr->IsValid(type));
}
