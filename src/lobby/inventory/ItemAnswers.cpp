// What the player sees of the items that he has used.
#include "cards/utility/TextUtility.h"
#include "foundation/app/RefreshUI.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/ShopPackageOpenBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/shop/Inventory.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/reward/RewardEffectBoxUI.h"

using DataGlobalProtocol::OrShowFailure;
using Net::ItemUseResult;

static Shop::RemainType RemainOf(Net::ReturnCode code) {
    switch (code) {
        case Net::ReturnCode::S_PLAYER_IS_INVEN_RECV: return Shop::RemainType::Shop;
        case Net::ReturnCode::S_INVEN_CARDPACK_IS_NOT_ALL_OPEN: return Shop::RemainType::Inven;
        default: return Shop::RemainType::None;
    }
}

RECEIVE(A_INVENTORY_ITEM_USE_CARDPACK) {
    Net::CardPackOpen opened;
    auto result = Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_CARDPACK(packet, opened);
    if (!result.isOK()) return OrShowFailure(result);
    CardOpenFX_N::SetRemain(RemainOf(result.returnCode()));
    if (result.returnCode() == Net::ReturnCode::S_PLAYER_IS_INVEN_RECV_ALL) {
        MessageBoxUI::Open(MsgType::Ok, Texts::noRoomForPacks);
    } else if (!opened.cardList.empty()) {
        CardOpenFX_N::Open(opened.cardList, opened.packTID);
        RefreshUI::Refresh(RefreshKey::GetPlayerCard);
    }
    return result;
}

static Net::Result OpenPackage(PacketRead& packet, Net::Result (*read)(PacketRead&, ItemUseResult&)) {
    ItemUseResult used;
    auto result = read(packet, used);
    if (result.isOK()) ShopPackageOpenBoxUI::Open(used);
    return OrShowFailure(result);
}

RECEIVE(A_INVENTORY_ITEM_USE_PACKAGE) {
    return OpenPackage(packet, Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_PACKAGE);
}
RECEIVE(A_INVENTORY_ITEM_USE_MONEYPACK) {
    return OpenPackage(packet, Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_MONEYPACK);
}
RECEIVE(A_INVENTORY_ITEM_USE_RANDOMPACK) {
    return OpenPackage(packet, Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_RANDOMPACK);
}

RECEIVE(A_INVENTORY_ITEM_USE_EXP) {
    ItemUseResult used;
    auto result = Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_EXP(packet, used);
    if (!result.isOK()) return OrShowFailure(result);
    if (auto item = ItemTBL::GetData(used.useItemTID); item && !used.isOpen)
        MessageBoxUI::Open(MsgType::Ok,
                           Manage::Utility::GetStringFormat(used.useItemCount > 1 ? Texts::usedSeveral : Texts::usedOne,
                                                            item->itemName(), used.useItemCount),
                           [](MsgID) { RewardEffectBoxUI::TellNewLevels(); });
    return result;
}
