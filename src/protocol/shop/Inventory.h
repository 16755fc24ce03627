#pragma once
#include <vector>

#include "cards/rules/FilterManager.h"
#include "facts/shop/ShopResults.h"
#include "net/Result.h"

// `isShopOpen`: the item was bought a moment ago, and the answer says so too.
namespace Net::GProtocol {
Result OnSend_R_INVENTORY_ITEM_USE_CARDPACK(int invenUID, int useCount, bool isShopOpen,
                                            const std::vector<FilterData>& filters);
Result OnSend_R_INVENTORY_ITEM_USE_PACKAGE(int invenUID, int useCount, bool isShopOpen);
Result OnSend_R_INVENTORY_ITEM_USE_MONEYPACK(int invenUID, int useCount, bool isShopOpen);
Result OnSend_R_INVENTORY_ITEM_USE_RANDOMPACK(int invenUID, int useCount, bool isShopOpen);
Result OnSend_R_INVENTORY_ITEM_USE_EXP(int invenUID, int useCount, bool isShopOpen);
Result OnSend_R_INVENTORY_ITEM_DELETE(int invenUID);

Result OnRecv_A_INVENTORY_ITEM_USE_CARDPACK(PacketRead& packet, CardPackOpen& opened);
Result OnRecv_A_INVENTORY_ITEM_USE_PACKAGE(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_USE_MONEYPACK(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_USE_RANDOMPACK(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_USE_EXP(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_DELETE(PacketRead& packet);
}  // namespace Net::GProtocol
