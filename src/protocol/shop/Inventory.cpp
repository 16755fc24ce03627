#include "protocol/shop/Inventory.h"

#include "account/UserInfo.h"
#include "cards/CardManager.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/shop/ShopManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/shop/NewCards.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/locks/ContentsLockUIManager.h"
#include "ui/topbar/MainTopUI.h"

namespace Net::GProtocol {
namespace {
ItemUseResult Use(const USED_ITEM& used) {
    auto item = ItemManager::Inst().UseItem(used.invenUID, used.count);
    return {.useItemTID = item ? item->itemTID() : 0, .useItemCount = used.count, .isOpen = used.isOpen != 0};
}

// What all packs bring along.
template <class Packet>
void TakeContents(const Packet& answer) {
    OnRead_ITEM_INFO(answer.items);
    OnRead_EMBLEM_INFO(answer.emblems);
    OnRead_UISKIN_INFO(answer.skins);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
}
}  // namespace

Result OnSend_R_INVENTORY_ITEM_USE_CARDPACK(int invenUID, int useCount, bool isShopOpen,
                                            const std::vector<FilterData>& filters) {
    R_INVENTORY_ITEM_USE_CARDPACK request{invenUID, useCount, isShopOpen, {}};
    for (auto& filter : filters)
        request.filters.push_back({uint8_t(+filter.kind), filter.minValue, filter.maxValue, filter.gachaTID});
    return Request(request);
}
Result OnSend_R_INVENTORY_ITEM_USE_PACKAGE(int invenUID, int useCount, bool isShopOpen) {
    return Request(R_INVENTORY_ITEM_USE_PACKAGE{invenUID, useCount, isShopOpen});
}
Result OnSend_R_INVENTORY_ITEM_USE_MONEYPACK(int invenUID, int useCount, bool isShopOpen) {
    return Request(R_INVENTORY_ITEM_USE_MONEYPACK{invenUID, useCount, isShopOpen});
}
Result OnSend_R_INVENTORY_ITEM_USE_RANDOMPACK(int invenUID, int useCount, bool isShopOpen) {
    return Request(R_INVENTORY_ITEM_USE_RANDOMPACK{invenUID, useCount, isShopOpen});
}
Result OnSend_R_INVENTORY_ITEM_USE_EXP(int invenUID, int useCount, bool isShopOpen) {
    return Request(R_INVENTORY_ITEM_USE_EXP{invenUID, useCount, isShopOpen});
}
Result OnSend_R_INVENTORY_ITEM_DELETE(int invenUID) { return Request(R_INVENTORY_ITEM_DELETE{invenUID}); }

Result OnRecv_A_INVENTORY_ITEM_USE_CARDPACK(PacketRead& packet, CardPackOpen& opened) {
    A_INVENTORY_ITEM_USE_CARDPACK answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ItemManager::Inst().UseItem(answer.invenUID, answer.usedCount);
    opened = {};
    for (auto& from : answer.cards)
        if (auto card = TakeCard(from)) opened.cardList.push_back(card);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    CountNewCards(answer.cards.size());
    return result;
}

Result OnRecv_A_INVENTORY_ITEM_USE_PACKAGE(PacketRead& packet, ItemUseResult& used) {
    A_INVENTORY_ITEM_USE_PACKAGE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    TakeContents(answer);
    OnRead_ITEM_TEAM_EQUIPMENT(answer.teamEquipment);
    used = Use(answer.used);
    for (auto& item : answer.contents) used.getItems.emplace_back(item.itemTID, item.count);
    return result;
}

Result OnRecv_A_INVENTORY_ITEM_USE_MONEYPACK(PacketRead& packet, ItemUseResult& used) {
    A_INVENTORY_ITEM_USE_MONEYPACK answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    TakeContents(answer);
    used = Use(answer.used);
    for (int count : answer.counts) used.getItems.emplace_back(answer.moneyTID, count);
    return result;
}

Result OnRecv_A_INVENTORY_ITEM_USE_RANDOMPACK(PacketRead& packet, ItemUseResult& used) {
    A_INVENTORY_ITEM_USE_RANDOMPACK answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    TakeContents(answer);
    used = Use(answer.used);
    for (auto& item : answer.contents) used.getItems.emplace_back(item.itemTID, item.count);
    return result;
}

Result OnRecv_A_INVENTORY_ITEM_USE_EXP(PacketRead& packet, ItemUseResult& used) {
    A_INVENTORY_ITEM_USE_EXP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    used = Use(answer.used);
    used.getExp = answer.gained;
    UserInfo::Inst().account.accountExp = answer.accountExp;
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
using Net::ItemUseResult;

static Shop::RemainType RemainOf(Net::ReturnCode code) {
    switch (code) {
        case Net::ReturnCode::S_PLAYER_IS_INVEN_RECV: return Shop::RemainType::Shop;
        case Net::ReturnCode::S_INVEN_CARDPACK_IS_NOT_ALL_OPEN: return Shop::RemainType::Inven;
        default: return Shop::RemainType::None;
    }
}

RECEIVE(A_INVENTORY_ITEM_USE_CARDPACK) {
    constexpr int noRoom = 990714;
    auto& shop = ShopManager::Inst();
    auto result = Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_CARDPACK(packet, shop.openedCards);
    if (!result.isOK()) return OrShowFailure(result);
    CardOpenFX_N::SetRemain(RemainOf(result.returnCode()));
    if (result.returnCode() == Net::ReturnCode::S_PLAYER_IS_INVEN_RECV_ALL)
        MessageBoxUI::Open(MsgType::Ok, noRoom);
    else
        Shop::Utility::OpenCardPack(shop.openedCards);
    DataCenter::Inst::cardMgr->filterMgr.Clear();
    MailInvenBoxUI::RefreshBox();
    return result;
}

static Net::Result OpenPackage(PacketRead& packet, Net::Result (*read)(PacketRead&, ItemUseResult&)) {
    auto& used = ShopManager::Inst().usedItem;
    auto result = read(packet, used);
    if (result.isOK()) Shop::Utility::OpenPackage(used);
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
    constexpr int usedSeveral = 980024, usedOne = 980025;
    auto& used = ShopManager::Inst().usedItem;
    auto result = Net::GProtocol::OnRecv_A_INVENTORY_ITEM_USE_EXP(packet, used);
    if (!result.isOK()) return OrShowFailure(result);
    MainTopUI::Refresh();
    ContentsLockUIManager::Refresh();  // he may have reached a level
    MailInvenBoxUI::RefreshBox();
    if (auto item = ItemTBL::GetData(used.useItemTID); item && !used.isOpen)
        MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(used.useItemCount > 1 ? usedSeveral : usedOne,
                                                                         item->itemName(), used.useItemCount));
    return result;
}

RECEIVE(A_INVENTORY_ITEM_DELETE) { return OrShowFailure(Net::GProtocol::OnRecv_A_INVENTORY_ITEM_DELETE(packet)); }
