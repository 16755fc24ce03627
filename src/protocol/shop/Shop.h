#pragma once
#include "net/Result.h"

struct GoodsData;
namespace Net {
struct A_SHOP_BUY;
}

namespace Net::GProtocol {
Result OnSend_R_SHOP_LIST(int shopKind);
Result OnSend_R_SHOP_ELEMENT(int shopLinkID);
Result OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
// The tags that the player saw: what has ended since is not sold to him for more.
Result OnSend_R_SHOP_BUY(int shopUID, int slotIndex, bool isSaleTag, bool isBonusTag);
Result OnSend_R_SHOP_BUY(const GoodsData& goods, int slotIndex);

Result OnRecv_A_SHOP_LIST(PacketRead& packet);
Result OnRecv_A_SHOP_ELEMENT(PacketRead& packet, GoodsData& goods);
Result OnRecv_A_SHOP_BUY(PacketRead& packet, A_SHOP_BUY& bought);
}  // namespace Net::GProtocol
