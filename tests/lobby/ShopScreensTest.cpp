#include <gmock/gmock.h>

#include <nlohmann/json.hpp>

#include "cards/RosterType.h"
#include "cards/items/ItemRules.h"
#include "facts/club/MyClubManager.h"
#include "facts/notification/Notification.h"
#include "facts/shop/ShopManager.h"
#include "facts/shop/ShopTables.h"
#include "foundation/AppString.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/screens/CardFilterBoxUI.h"
#include "lobby/shop/screens/ShopBoxUI.h"
#include "lobby/shop/screens/ShopCommonSlotUI.h"
#include "lobby/shop/screens/ShopDetailBoxUI.h"
#include "net/Packet.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/shop/Shop.h"
#include "runtime/asset/Assets.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "service/shop/Packs.h"
#include "service/shop/ShopGoodsTBL.h"
#include "tests/Walk.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"

OTHER_POPUPS(ShopDetailBoxUI, CardFilterBoxUI, ShopBoxUI)

namespace {
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

struct ShopScreens : WithPlayer {
    static constexpr int today = 1, supplies = 2, club = 3, tickets = 22;

    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        MainUI::SettingMessageBoxUI();
    }
    void OpenShop(int kind, int category = 0) {
        ShopBoxUI::Open(kind, category);
        ASSERT_TRUE(Answered(Net::A_SHOP_LIST::id));
        Signal::TellAll();
    }
    void OpenGoods(int kind, int shopUID) {
        Net::GProtocol::OnSend_R_SHOP_LIST(kind);
        ASSERT_TRUE(Answered(Net::A_SHOP_LIST::id));
        auto& list = ShopManager::Inst().goodsList[kind];
        auto goods = std::ranges::find(list, shopUID, &GoodsData::shopUID);
        ASSERT_NE(goods, list.end());
        ShopDetailBoxUI::Open(*goods);
    }
    static SceneObject& Box(const Popup& slot) { return MainUI::GetUI(slot)->object(); }
    static void Tap(const Popup& slot, std::string_view name) {
        Box(slot).FindBelow(name)->GetBelow<Button>()->Click();
    }
    static int64_t Money(MoneyType type) { return UserInfo::Inst().accountMoney.GetValue(type); }

    // All that can be read there.
    static std::vector<std::string> Texts(SceneObject& node) {
        std::vector<std::string> texts;
        if (!node.Active()) return texts;
        if (auto text = node.Get<Text>()) texts.push_back(text->GetText());
        for (auto& child : node.children()) std::ranges::copy(Texts(*child), std::back_inserter(texts));
        return texts;
    }
    static Net::SHOP_GOODS Sample(int shopUID) {
        Net::SHOP_GOODS goods{.shopUID = shopUID,
                              .subCategory = 21,
                              .title = Format("No. {0}", shopUID),
                              .orderNo = shopUID,
                              .itemTID = 10};
        goods.options[0] = {10, 1, 100, 100};
        return goods;
    }
};
struct ShopWalk : Walk {};
}  // namespace

TEST_F(ShopScreens, ADoubleTapBuysOnce) {
    constexpr int fastForward = 107;
    OpenGoods(supplies, fastForward);
    Tap(UI::ShopDetailBoxUI, "button_Pay");
    Tap(UI::ShopDetailBoxUI, "button_Pay");
    ASSERT_TRUE(Answered(Net::A_SHOP_BUY::id));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::ShopDetailBoxUI)) << "a slower second tap finds no button";
    OpenShop(supplies);  // a second purchase would have been answered before this
    EXPECT_EQ(store.Value<int>("SELECT total FROM purchase WHERE goods = ?", fastForward), 1);
}

TEST_F(ShopScreens, ABonusIsShownOnlyWithItsOption) {
    OpenGoods(supplies, 104);
    EXPECT_THAT(Texts(Box(UI::ShopDetailBoxUI)), Not(Contains(HasSubstr("Bonus:"))));
    Tap(UI::ShopDetailBoxUI, "Option1");
    EXPECT_THAT(Texts(Box(UI::ShopDetailBoxUI)), Contains(HasSubstr("Bonus:")));
    Tap(UI::ShopDetailBoxUI, "Option0");
    EXPECT_THAT(Texts(Box(UI::ShopDetailBoxUI)), Not(Contains(HasSubstr("Bonus:"))));
}

TEST_F(ShopScreens, ATileShowsItsBonusWithWhatMustBeBoughtForIt) {
    OpenShop(supplies, tickets);
    const auto texts = Texts(Box(UI::ShopBoxUI));
    int bonuses = 0;
    for (auto& goods : Service::ShopGoodsTBL::GetDatas())
        for (auto& option : goods.options) {
            if (goods.subCategory != tickets || !option.bonusCount || &option == &goods.options[0]) continue;
            const auto bonus = Items::Utility::GetItemNameWithCount(option.bonusTID, option.bonusCount);
            EXPECT_THAT(texts, Contains(Format("Buy {0}: {1} on top", option.count, bonus))) << goods.shopUID;
            ++bonuses;
        }
    EXPECT_GT(bonuses, 0);
}

TEST_F(ShopScreens, ATileOnSaleSaysSo) {
    Text::findString = [](int id) { return std::string(AppString::GetString(id)); };
    OpenShop(supplies);
    auto cheaper = Sample(1), cheaperInFives = Sample(2);
    cheaper.isSale = cheaperInFives.isSale = true;
    cheaper.options[0].salePrice = 80;
    cheaperInFives.options[1] = {10, 5, 500, 400};
    Hear(Net::A_SHOP_LIST{supplies, {cheaper, cheaperInFives, Sample(3)}});
    Signal::TellAll();
    EXPECT_EQ(std::ranges::count(Texts(Box(UI::ShopBoxUI)), "Sale"), 2);
}

TEST_F(ShopScreens, NineGoodsFillThreePagesAndTheSoldOutComeLast) {
    Text::findString = [](int id) { return std::string(AppString::GetString(id)); };
    OpenShop(supplies);
    Net::A_SHOP_LIST list{supplies};
    for (int i = 9; i >= 1; --i) list.goods.push_back(Sample(i));
    list.goods.back().isLimited = list.goods.back().personalLimit = list.goods.back().personalBuy = 1;
    Hear(list);
    Signal::TellAll();
    auto texts = Texts(Box(UI::ShopBoxUI));
    EXPECT_EQ(std::ranges::count(texts, "That is all"), 3);
    EXPECT_EQ(std::ranges::count(texts, "Sold out"), 1);
    std::erase_if(texts, [](auto& text) { return !text.starts_with("No. "); });
    EXPECT_THAT(texts, ElementsAre("No. 2", "No. 3", "No. 4", "No. 5", "No. 6", "No. 7", "No. 8", "No. 9", "No. 1"));
}

TEST_F(ShopScreens, ALimitWithoutATimeNeverRunsOut) {
    OpenShop(supplies);
    auto goods = Sample(1);
    goods.isLimited = goods.personalLimit = 1;
    Hear(Net::A_SHOP_LIST{supplies, {goods}});
    Stage::Frame(0.02);
    EXPECT_FALSE(Packet::IsLock(Net::R_SHOP_LIST::id));
    EXPECT_THAT(Texts(Box(UI::ShopBoxUI)), Contains("Bought 0 of 1"));
}

TEST_F(ShopScreens, TheCounterClosesWhenASaleEnds) {
    GoodsData goods{.itemTID = 10, .isOnTimer = true, .remainTimer = ExpireTimer::FromSeconds(0)};
    goods.SetActiveTag(ShopTag::LIMITE, true);
    ShopDetailBoxUI::Open(goods);
    for (int frame = 0; frame < 3; ++frame) Stage::Frame(0.02);
    EXPECT_THAT(Texts(Box(UI::MessageBox)), Contains(HasSubstr("is over")));
    Tap(UI::MessageBox, "ok");
    EXPECT_THAT(Told(), testing::IsEmpty()) << "it is told once";
    EXPECT_FALSE(MainUI::IsActiveUI(UI::ShopDetailBoxUI));
}

TEST_F(ShopScreens, TheBadgeGoesWithTheFreeGift) {
    auto& badges = *DataCenter::Inst::notificationMgr;
    Net::GProtocol::OnSend_R_SHOP_BUY(107, 0, false, false);
    ASSERT_TRUE(Answered(Net::A_SHOP_BUY::id));
    EXPECT_TRUE(badges.IsValid(Notification::Type::ShopFree));
    Net::GProtocol::OnSend_R_SHOP_BUY(111, 0, false, false);
    ASSERT_TRUE(Answered(Net::A_SHOP_BUY::id));
    OpenShop(today);
    EXPECT_FALSE(badges.IsValid(Notification::Type::ShopFree));
}

TEST_F(ShopScreens, TheChoicesOfAPackCostWhatTheBoxSaid) {
    constexpr int collectorsPack = 33, packs = 3;
    store.Run("INSERT OR REPLACE INTO club (account, team, cardMax) VALUES (?, 1, 20)", UserInfo::Inst().accountID());
    store.Run("INSERT INTO item (account, tid, count) VALUES (?, ?, ?)", UserInfo::Inst().accountID(), collectorsPack,
              packs);
    const int uid = int(store.lastId());
    ItemManager::Inst().AddItem(uid, collectorsPack, packs, 0, 0, 0);
    int answers = 0;
    auto open = [&] { CardFilterBoxUI::Open(uid, packs, false)->onAnswer = [&] { ++answers; }; };
    open();
    MainUI::ShutsUIs();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::CardFilterBoxUI));
    EXPECT_EQ(answers, 0) << "he has gone to another place";
    open();
    Tap(UI::CardFilterBoxUI, "button_Later");
    EXPECT_EQ(answers, 1);
    open();
    auto choose = [](std::string_view row, int option) {
        Box(UI::CardFilterBoxUI).FindBelow(row)->GetBelow<Dropdown>()->SetValue(option);
    };
    choose("Filter0", 2);
    choose("Filter1", 2);
    choose("Filter2", 1);
    EXPECT_THAT(Texts(Box(UI::CardFilterBoxUI)), testing::IsSupersetOf({"12,000", "30"}));
    choose("Filter1", 0);
    EXPECT_THAT(Texts(Box(UI::CardFilterBoxUI)), testing::IsSupersetOf({"9,000", "30"}));

    const int64_t gold = Money(MoneyType::Gold), gems = Money(MoneyType::Cash);
    Tap(UI::CardFilterBoxUI, "button_Open");
    EXPECT_EQ(answers, 2);
    ASSERT_TRUE(Answered(Net::A_INVENTORY_ITEM_USE_CARDPACK::id));
    EXPECT_EQ(gold - Money(MoneyType::Gold), 9000);
    EXPECT_EQ(gems - Money(MoneyType::Cash), 30);
    CardOpenFX_N::Destroy();
}

TEST_F(ShopScreens, APackOffersOnlyChoicesThatHoldACard) {
    for (auto& pack : ItemTBL::GetDatas()) {
        FilterManager filter;
        filter.Save(pack.TID);
        if (filter.filterType != FilterType::Filter) continue;
        std::function<void(size_t)> chooseFrom = [&](size_t list) {
            if (list == filter.lst.size()) {
                std::vector<Net::CARD_FILTER> chosen;
                for (auto& data : filter.GetFilterList())
                    chosen.push_back({uint8_t(+data.kind), data.minValue, data.maxValue, data.gachaTID});
                EXPECT_NO_THROW(Service::Packs::DrawCards(*RuleKindTBL::GetData(pack.itemEffectValue), chosen, 1));
                return;
            }
            const FilterKind kind = filter.lst[list].kind;
            const int choices = int(RuleFilterTBL::GetDatas(filter.lst[list].filterTID).size());
            for (int choice = -1; choice < choices; ++choice)
                if (filter.IsThereACard(kind, choice)) {
                    filter.Select(kind, choice);
                    chooseFrom(list + 1);
                    filter.Reset(kind);
                }
        };
        chooseFrom(0);
    }
}

TEST_F(ShopScreens, EveryPackHasAPageWithTheOddsThatAreDrawn) {
    auto pages = nlohmann::json::parse(*Assets::Read("platform/pages.json"));
    for (auto& item : ItemTBL::GetDatas()) {
        const auto odds = Service::Packs::Odds(item);
        ASSERT_EQ(Shop::Utility::HasOdds(item.TID), !odds.empty()) << item.TID;
        if (odds.empty()) continue;
        auto page = Assets::Read(pages[ShopNoticeProbTBL::GetData(item.TID)->url].value("file", ""));
        EXPECT_THAT(std::string(page.value_or("")), HasSubstr(":" + odds + "\n\n"));
    }
}

TEST_F(ShopWalk, WhatIsBoughtStaysBought) {
    ASSERT_TRUE(Play("shop/shop"));
    ASSERT_TRUE(Play("shop/shop-again"));
}

TEST_F(ShopWalk, PacksLeadIntoTheShow) { ASSERT_TRUE(Play("shop/packs", "--seed 1")); }

TEST_F(ShopWalk, AFullClubKeepsItsPacksAndAStarLeavesTheShopAsItWas) {
    ASSERT_TRUE(Play("shop/new-club"));
    auto cards = [&] { return *Store().Value<int>("SELECT count(*) FROM card WHERE account > 0"); };
    const int before = cards();
    Store().Run("UPDATE club SET cardMax = 3 + (SELECT count(*) FROM card WHERE list = ? AND account > 0)",
                RosterType::Inven);
    Store().Run("UPDATE wallet SET amount = amount * 2");
    ASSERT_TRUE(Play("shop/full-club", "--seed 1"));
    EXPECT_EQ(cards(), before + 3);
}
