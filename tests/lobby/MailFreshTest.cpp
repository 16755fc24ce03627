#include "facts/mail/MailBox.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "lobby/shop/offers/ShopConditionListBoxUI.h"
#include "lobby/shop/screens/ShopBoxUI.h"
#include "net/Request.h"
#include "protocol/mail/Mail.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "protocol/packets/OfferPackets.h"
#include "protocol/shop/Inventory.h"
#include "protocol/shop/Shop.h"
#include "tests/protocol/Fresh.h"

OTHER_POPUPS(ShopBoxUI, ShopConditionListBoxUI)

using namespace Net::GProtocol;

namespace {
struct MailFresh : Fresh<> {
    void SetUp() override {
        Fresh::SetUp();
        ASSERT_TRUE(Enter());
        store.Run("UPDATE wallet SET amount = 1000000");
        ASSERT_TRUE(Enter());
        MainUI::SettingUI();
    }
    void TearDown() override {
        Stage::Clear();
        Fresh::TearDown();
    }
    void Unlock(int goods) {
        constexpr int bundle = 9001, days = 5 * 86400 + 1800;
        Hear(Net::E_SHOP_CONDITION_IMAGE{goods, bundle, 1, uint8_t(+DirectGoodsSellType::Period), "", days}, false);
    }
};
}  // namespace

TEST_F(MailFresh, WhatIsHisAndWhatIsForSaleIsSeenAtOnce) {
    constexpr int fanLetter = 10, drinks = 5, style = 4, emblems = 41, emblem = 302;
    using Tab = MailInvenBoxUI::Tab;
    auto openAt = [](Tab tab) { return [tab] { MailInvenBoxUI::Open(tab); }; };
    auto leave = [](const Popup& box) { return [&box] { MainUI::GetUI(box)->Shuts(); }; };
    store.Run(
        "INSERT INTO letter (account, type, item, count, card, expires) VALUES (?, 1, 1, 5, 0, unixepoch() + 900000)",
        UserInfo::Inst().accountID());
    Unlock(1);
    const Case cases[] = {
        {"a letter is thrown away", "MailPage", openAt(Tab::Mail), MailInvenBoxUI::Close,
         [] { OnSend_R_MAILITEM_DELETE(MailBox::Inst().lstMail.at(0).mailUID); }},
        {"an item is used", "InventoryPage", openAt(Tab::Inven), MailInvenBoxUI::Close,
         [] {
             OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::AccountExp,
                                         ItemManager::Inst().GetItemByTID(fanLetter)->itemUID, 1, true);
         }},
        {"something is traded in", "ExchangePage", openAt(Tab::Exchange), MailInvenBoxUI::Close,
         [] {
             Net::Request(Net::R_ITEM_EXCHANGE_DEAL{{drinks, 1}});
         }},
        {"goods are sold out", "ShopBoxUI", [] { ShopBoxUI::Open(style, emblems); }, leave(UI::ShopBoxUI),
         [] { OnSend_R_SHOP_BUY(emblem, 0, false, false); }},
        {"another offer is unlocked", "ShopConditionListBoxUI", ShopConditionListBoxUI::Open,
         [] { MainUI::InactiveUI(UI::ShopConditionListBoxUI); }, [this] { Unlock(2); }},
    };
    for (auto& each : cases) Check(each);
}
