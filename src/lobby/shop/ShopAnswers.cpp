// What the player sees of the shop's answers.
#include "facts/shop/ShopManager.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/shop/screens/CardFilterBoxUI.h"
#include "lobby/shop/screens/ShopBoxUI.h"
#include "lobby/shop/screens/ShopDetailBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/shop/Inventory.h"
#include "protocol/shop/Shop.h"
#include "texts/Answers.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_SHOP_LIST) {
    auto result = Net::GProtocol::OnRecv_A_SHOP_LIST(packet);
    if (!result.isOK()) return OrShowFailure(result);
    ShopBoxUI::Active();
    HomeMenuBoxUI::Close();
    return result;
}
RECEIVE(A_SHOP_ELEMENT) {
    auto& goods = ShopManager::Inst().linked;
    auto result = Net::GProtocol::OnRecv_A_SHOP_ELEMENT(packet, goods);
    if (result.isOK()) ShopDetailBoxUI::Open(goods);
    return OrShowFailure(result);
}

static void OpenPacks(const Net::ShopBuyList& bought) {
    using namespace Net::GProtocol;
    switch (bought.itemEffectType) {
        case ItemEffectType::CardPack:
            if (bought.useFilter)
                CardFilterBoxUI::Open(bought.openUID, bought.openCount, true);
            else
                OnSend_R_INVENTORY_ITEM_USE_CARDPACK(bought.openUID, bought.openCount, true, {});
            break;
        case ItemEffectType::Package:
            OnSend_R_INVENTORY_ITEM_USE_PACKAGE(bought.openUID, bought.openCount, true);
            break;
        case ItemEffectType::RandomItemPackage:
            OnSend_R_INVENTORY_ITEM_USE_RANDOMPACK(bought.openUID, bought.openCount, true);
            break;
        case ItemEffectType::RandomMoneyPackage:
            OnSend_R_INVENTORY_ITEM_USE_MONEYPACK(bought.openUID, bought.openCount, true);
            break;
        default: break;
    }
}

RECEIVE(A_SHOP_BUY) {
    auto& bought = ShopManager::Inst().bought;
    auto result = Net::GProtocol::OnRecv_A_SHOP_BUY(packet, bought);
    if (!result.isOK()) return OrShowFailure(result);
    ShopBoxUI::RefreshList();
    ShopDetailBoxUI::Close();
    if (result.returnCode() != Net::ReturnCode::S_SUCCESS) return result;
    if (bought.openCount < 1) {
        ShowItems(Texts::boughtIsYours, bought.getItems);
        return result;
    }
    OpenPacks(bought);
    return result;
}
