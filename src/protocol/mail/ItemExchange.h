#pragma once
#include "net/Result.h"
#include "protocol/packets/ItemExchangePackets.h"

namespace Net::GProtocol {
Result OnSend_R_ITEM_EXCHANGE_LIST();
Result OnSend_R_ITEM_EXCHANGE_DEAL(int seqNo, int count);

Result OnRecv_A_ITEM_EXCHANGE_LIST(PacketRead& packet);
Result OnRecv_A_ITEM_EXCHANGE_DEAL(PacketRead& packet, A_ITEM_EXCHANGE_DEAL& deal);
}  // namespace Net::GProtocol
