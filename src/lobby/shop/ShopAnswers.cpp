// What the player sees of the shop's answers.
#include "facts/shop/GoodsData.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/shop/screens/CardFilterBoxUI.h"
#include "lobby/shop/screens/ShopBoxUI.h"
#include "lobby/shop/screens/ShopDetailBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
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
    GoodsData goods;
    auto result = Net::GProtocol::OnRecv_A_SHOP_ELEMENT(packet, goods);
    if (result.isOK()) ShopDetailBoxUI::Open(goods);
    return OrShowFailure(result);
}

static ItemEffectType KindOf(int itemTID) {
    auto item = ItemTBL::GetData(itemTID);
    return item ? item->itemEffectType : ItemEffectType::None;
}

// Money is told by what the wallet gained.
static ItemUnits GoodsIn(const Net::A_SHOP_BUY& bought) {
    using enum ItemEffectType;
    constexpr std::array money{Gold, Cash, FreeCash, Mileage, MyClubTP, MyClubSP, ChallengePoint};
    ItemUnits goods;
    for (auto [itemTID, count] : {std::pair(bought.itemTID, bought.itemCount), {bought.bonusTID, bought.bonusCount}})
        if (ItemTBL::GetData(itemTID) && std::ranges::find(money, KindOf(itemTID)) == money.end())
            goods.emplace_back(itemTID, count);
    Net::GProtocol::AddMoney(goods, bought.gained);
    return goods;
}

RECEIVE(A_SHOP_BUY) {
    Net::A_SHOP_BUY bought;
    auto result = Net::GProtocol::OnRecv_A_SHOP_BUY(packet, bought);
    if (!result.isOK()) return OrShowFailure(result);
    ShopBoxUI::RefreshList();
    ShopDetailBoxUI::Close();
    if (result.returnCode() != Net::ReturnCode::S_SUCCESS) return result;
    const auto kind = KindOf(bought.itemTID);
    if (bought.openCount < 1)
        ShowItems(Texts::boughtIsYours, GoodsIn(bought));
    else if (kind == ItemEffectType::CardPack && bought.useFilter == 1)
        CardFilterBoxUI::Open(bought.openUID, bought.openCount, true);
    else if (kind != ItemEffectType::AccountExp)  // only packs open by themselves
        Net::GProtocol::OnSend_R_INVENTORY_ITEM_USE(kind, bought.openUID, bought.openCount, true);
    return result;
}
