#include "protocol/shop/Inventory.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/shop/NewCards.h"

namespace Net::GProtocol {
namespace {
ItemUseResult Use(const USED_ITEM& used) {
    auto item = ItemManager::Inst().UseItem(used.invenUID, used.count);
    return {.useItemTID = item ? item->itemTID() : 0, .useItemCount = used.count, .isOpen = used.isOpen != 0};
}

template <class Opened>
Result TakeOpened(PacketRead& packet, ItemUseResult& used) {
    Opened answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    TakeContents(answer);
    used = Use(answer.used);
    if constexpr (requires { answer.contents; })
        for (auto& item : answer.contents) used.getItems.emplace_back(item.itemTID, item.count);
    else
        for (int count : answer.counts) used.getItems.emplace_back(answer.moneyTID, count);
    return result;
}
}  // namespace

void OnSend_R_INVENTORY_ITEM_USE(ItemEffectType kind, int invenUID, int useCount, bool isShopOpen) {
    using enum ItemEffectType;
    switch (kind) {
        case CardPack: OnSend_R_INVENTORY_ITEM_USE_CARDPACK(invenUID, useCount, isShopOpen, {}); break;
        case Package: Request(R_INVENTORY_ITEM_USE_PACKAGE{invenUID, useCount, isShopOpen}); break;
        case RandomItemPackage: Request(R_INVENTORY_ITEM_USE_RANDOMPACK{invenUID, useCount, isShopOpen}); break;
        case RandomMoneyPackage: Request(R_INVENTORY_ITEM_USE_MONEYPACK{invenUID, useCount, isShopOpen}); break;
        case AccountExp: Request(R_INVENTORY_ITEM_USE_EXP{invenUID, useCount, isShopOpen}); break;
        default: break;
    }
}
Result OnSend_R_INVENTORY_ITEM_USE_CARDPACK(int invenUID, int useCount, bool isShopOpen,
                                            const std::vector<FilterData>& filters) {
    R_INVENTORY_ITEM_USE_CARDPACK request{invenUID, useCount, isShopOpen, {}};
    for (auto& filter : filters)
        request.filters.push_back({uint8_t(+filter.kind), filter.minValue, filter.maxValue, filter.gachaTID});
    return Request(request);
}
Result OnSend_R_INVENTORY_ITEM_DELETE(int invenUID) { return Request(R_INVENTORY_ITEM_DELETE{invenUID}); }

Result OnRecv_A_INVENTORY_ITEM_USE_CARDPACK(PacketRead& packet, CardPackOpen& opened) {
    A_INVENTORY_ITEM_USE_CARDPACK answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto pack = ItemManager::Inst().UseItem(answer.invenUID, answer.usedCount);
    opened = {.packTID = pack ? pack->itemTID() : 0, .cardList = {}};
    for (auto& from : answer.cards)
        if (auto card = TakeCard(from)) opened.cardList.push_back(card);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    CountNewCards(answer.cards.size());
    return result;
}

Result OnRecv_A_INVENTORY_ITEM_USE_PACKAGE(PacketRead& packet, ItemUseResult& used) {
    return TakeOpened<A_INVENTORY_ITEM_USE_PACKAGE>(packet, used);
}
Result OnRecv_A_INVENTORY_ITEM_USE_MONEYPACK(PacketRead& packet, ItemUseResult& used) {
    return TakeOpened<A_INVENTORY_ITEM_USE_MONEYPACK>(packet, used);
}
Result OnRecv_A_INVENTORY_ITEM_USE_RANDOMPACK(PacketRead& packet, ItemUseResult& used) {
    return TakeOpened<A_INVENTORY_ITEM_USE_RANDOMPACK>(packet, used);
}

Result OnRecv_A_INVENTORY_ITEM_USE_EXP(PacketRead& packet, ItemUseResult& used) {
    A_INVENTORY_ITEM_USE_EXP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    used = Use(answer.used);
    UserInfo::Inst().account.accountExp = answer.accountExp;
    UserInfo::changed.Raise();
    return result;
}

Result OnRecv_A_INVENTORY_ITEM_DELETE(PacketRead& packet) {
    A_INVENTORY_ITEM_DELETE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ItemManager::Inst().DelItem(answer.invenUID);
    auto& club = *DataCenter::Inst::myClubMgr;
    if (answer.isPatchOff == 1) club.TeamUnEquip(MyClub::EquipType::Patch);
    if (answer.isUniformOff == 1) club.TeamUnEquip(MyClub::EquipType::Uniform);
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
RECEIVE(A_INVENTORY_ITEM_DELETE) { return OrShowFailure(Net::GProtocol::OnRecv_A_INVENTORY_ITEM_DELETE(packet)); }
