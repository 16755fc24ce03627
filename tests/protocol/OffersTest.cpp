#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/missions/MissionType.h"
#include "facts/shop/ShopManager.h"
#include "foundation/timers/InvokeManager.h"
#include "net/Packet.h"
#include "protocol/packets/OfferPackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/shop/Inventory.h"
#include "protocol/shop/Offers.h"
#include "protocol/shop/Shop.h"
#include "runtime/device/KeyValueStore.h"
#include "service/server/Day.h"
#include "service/shop/Shop.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"

OTHER_POPUPS(ShopConditionBoxUI)

using namespace Net::GProtocol;
using namespace Net;

namespace {
struct Offers : WithPlayer {
    // Sales that run today, whatever day it is.
    void SetUp() override {
        WithPlayer::SetUp();
        int today = Service::Day::Now().dayOfWeek();
        std::string first = std::to_string(today), yesterday = std::to_string((today + 6) % 7);
        Service::ShopGoodsTBL::Inst().LoadText("1,2,22,9001,Today only,,,0,1," + first +
                                               ",1,0,0,2,Gold,0,30,0,0,0,1,100,100,0,0,0,0,0,0,0,0,0,0,0,0\n"
                                               "2,2,22,9002,Veterans,,,0,2," +
                                               yesterday +
                                               ",3,5,4,0,Gold,0,30,0,0,0,1,100,100,0,0,0,0,0,0,0,0,0,0,0,0\n"
                                               "3,2,22,9002,Over,,,0,3," +
                                               yesterday +
                                               ",1,0,4,0,Gold,0,30,0,0,0,1,100,100,0,0,0,0,0,0,0,0,0,0,0,0\n");
        ASSERT_TRUE(Enter());
        store.Run("INSERT INTO deed (account, type, value, day, count) VALUES (1, ?, 1, 0, 1)",
                  +MissionType::PlayMatch);
    }
    void TearDown() override {
        ShopManager::Inst().Destroy();
        WithPlayer::TearDown();
    }
    void Ask() {
        OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST();
        ASSERT_TRUE(Answered(A_SHOP_POPUP_CONDITION_CLEAR_LIST::id));
    }
    bool PopsUp() {
        InvokeManager::Inst().Update();
        bool isShown = MainUI::IsActiveUI(UI::ShopConditionBoxUI);
        MainUI::InactiveUI(UI::ShopConditionBoxUI);
        return isShown;
    }

    ShopManager& shop = ShopManager::Inst();
};
}  // namespace

TEST_F(Offers, AreUnlockedByALevel) {
    Ask();
    EXPECT_FALSE(shop.conditionMgr.isRemain());
    store.Run("UPDATE account SET exp = 100000");
    Ask();
    ASSERT_EQ(shop.conditionMgr.lst.size(), 1u);
    auto& offer = shop.conditionMgr.lst[0];
    EXPECT_EQ(offer.name, "Veterans");
    EXPECT_EQ(offer.limitCount, 4);
    EXPECT_GT(offer.remainTimer.totalHours(), 23.9);
    EXPECT_LE(offer.remainTimer.totalHours(), 48);
}

TEST_F(Offers, OneIsFetchedByItselfAndPopsUpOnce) {
    auto& behavior = BehaviorFlagManager::Inst();
    behavior.PutupFlag(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU);
    KeyValueStore::Settings().Delete("ShopTimeLimitCheck");
    MainUI::SettingMessageBoxUI();
    MessageBoxUI::Open(MsgType::Ok, "Something else");
    OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK();
    ASSERT_TRUE(Answered(A_SHOP_TIME_LIMIT::id));
    auto& limited = shop.timeLimitMgr;
    EXPECT_FALSE(limited.isShow()) << "there is something";
    EXPECT_EQ(limited.goods.tID, 1);
    EXPECT_FALSE(PopsUp()) << "one thing at a time";
    Told();
    EXPECT_TRUE(PopsUp());
    OnSend_R_SHOP_TIME_LIMIT();
    ASSERT_TRUE(Answered(A_SHOP_TIME_LIMIT::id));
    EXPECT_FALSE(PopsUp());
    OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK();
    ASSERT_TRUE(Answered(A_SHOP_TIME_LIMIT_EXISTS_CHECK::id));
    EXPECT_FALSE(Packet::IsLock(R_SHOP_TIME_LIMIT::id)) << "the game has it";
    ++limited.goods.shopUID;
    EXPECT_TRUE(limited.OnCheckFirst()) << "the next one";
}

TEST_F(Offers, GoWithTheLastPurchaseThatTheyAllow) {
    store.Run("UPDATE account SET exp = 100000");
    Ask();
    OnSend_R_SHOP_TIME_LIMIT();
    ASSERT_TRUE(Answered(A_SHOP_TIME_LIMIT::id));
    auto buy = [&](int goods, int times) {
        while (times--) {
            OnSend_R_SHOP_BUY(goods, 0, false, false);
            ASSERT_TRUE(Answered(A_SHOP_BUY::id));
        }
    };
    buy(1, 1);
    buy(2, 3);
    EXPECT_FALSE(shop.timeLimitMgr.isShow());
    EXPECT_TRUE(shop.conditionMgr.isRemain());
    buy(1, 1);
    buy(2, 1);
    EXPECT_TRUE(shop.timeLimitMgr.isShow());
    EXPECT_TRUE(shop.timeLimitMgr.OnCheckRefresh(1)) << "tomorrow's is fetched";
    EXPECT_FALSE(shop.conditionMgr.isRemain());
}

TEST_F(Offers, ALevelThatIsReachedAnnouncesItsOwn) {
    store.Run("INSERT INTO item (account, tid, count) VALUES (?, 10, 20)", UserInfo::Inst().accountID());
    OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::AccountExp, int(store.lastId()), 20, false);
    ASSERT_TRUE(Answered(E_SHOP_CONDITION_IMAGE::id));
    EXPECT_EQ(shop.conditionMgr.lst.at(0).tID, 2);
}

TEST_F(Offers, AnAnnouncedOneIsKeptWhenItHasAnEnd) {
    auto announce = [&](int TID, DirectGoodsSellType sellType, int seconds) {
        Service::Session* player = server->Find(UserInfo::Inst().accountID());
        player->Send(Net::E_SHOP_CONDITION_IMAGE{TID, 9001, 1, uint8_t(sellType), "picture", seconds});
        OnSend_R_SHOP_TIME_LIMIT();  // what is sent goes out with the next answer
        ASSERT_TRUE(Answered(E_SHOP_CONDITION_IMAGE::id));
    };
    announce(7, DirectGoodsSellType::Once, 60);
    EXPECT_TRUE(PopsUp());
    EXPECT_FALSE(shop.conditionMgr.isRemain());
    announce(8, DirectGoodsSellType::Period, 0);
    EXPECT_FALSE(shop.conditionMgr.isRemain());
    announce(9, DirectGoodsSellType::Period, 60);
    announce(9, DirectGoodsSellType::Period, 60);
    EXPECT_EQ(shop.conditionMgr.lst.size(), 1u);
}
