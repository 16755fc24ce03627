#pragma once
#include "cards/items/ItemUnit.h"
#include "net/Result.h"

struct GoodsData;

namespace Net {
// What came of a purchase.
struct ShopBuyList {
    int shopUID = 0;
    ItemUnits getItems;
    int openUID = 0, openCount = 0;  // packs among them, to be opened at once
    ItemEffectType itemEffectType = ItemEffectType::None;
    bool useFilter = false;  // the player may choose what they are drawn from
};
}  // namespace Net

namespace Net::GProtocol {
Result OnSend_R_SHOP_LIST(int shopKind);
Result OnSend_R_SHOP_ELEMENT(int shopLinkID);
Result OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
// The tags that the player saw: what has ended since is not sold to him for more.
Result OnSend_R_SHOP_BUY(int shopUID, int slotIndex, bool isSaleTag, bool isBonusTag);

Result OnRecv_A_SHOP_LIST(PacketRead& packet);
Result OnRecv_A_SHOP_ELEMENT(PacketRead& packet, GoodsData& goods);
Result OnRecv_A_SHOP_EMBLEM_CONDITION_CLEAR_LIST(PacketRead& packet);
Result OnRecv_A_SHOP_BUY(PacketRead& packet, ShopBuyList& bought);
}  // namespace Net::GProtocol
