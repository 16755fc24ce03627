#pragma once
#include "cards/items/ItemUnit.h"
#include "net/Result.h"
#include "protocol/packets/VipPackets.h"

namespace Net {
// A pass that has just begun.
struct VIPBuyResult {
    int vipTID = 0;
    ItemUnitEx baseItemUnit, dayItemUnit;
};
}  // namespace Net

namespace Net::GProtocol {
Result OnRecv_E_VIP_REWARD_RECV(PacketRead& packet);
Result OnRecv_E_MANAGE_GIVE_VIP(PacketRead& packet, VIPBuyResult& given);
}  // namespace Net::GProtocol
