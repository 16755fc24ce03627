#pragma once
#include <vector>

#include "cards/items/ItemUnit.h"
#include "cards/rules/FilterManager.h"
#include "net/Result.h"

class PlayerBase;

namespace Net {
// What came out of a pack of cards.
struct CardPackOpen {
    int packTID = 0;  // the item
    std::vector<Shared<PlayerBase>> cardList;
};

// What came of using any other item.
struct ItemUseResult {
    int useItemTID = 0, useItemCount = 0;
    ItemUnits getItems;
    bool isOpen = false;  // it was bought a moment ago
};
}  // namespace Net

// `isShopOpen`: the item was bought a moment ago, and the answer says so too.
namespace Net::GProtocol {
// Uses up an item as one of its kind is used; most kinds aren't.
void OnSend_R_INVENTORY_ITEM_USE(ItemEffectType kind, int invenUID, int useCount, bool isShopOpen);
Result OnSend_R_INVENTORY_ITEM_USE_CARDPACK(int invenUID, int useCount, bool isShopOpen,
                                            const std::vector<FilterData>& filters);
Result OnSend_R_INVENTORY_ITEM_DELETE(int invenUID);

Result OnRecv_A_INVENTORY_ITEM_USE_CARDPACK(PacketRead& packet, CardPackOpen& opened);
Result OnRecv_A_INVENTORY_ITEM_USE_PACKAGE(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_USE_MONEYPACK(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_USE_RANDOMPACK(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_USE_EXP(PacketRead& packet, ItemUseResult& used);
Result OnRecv_A_INVENTORY_ITEM_DELETE(PacketRead& packet);
}  // namespace Net::GProtocol
