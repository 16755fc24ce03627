#pragma once
#include "net/Result.h"
#include "protocol/packets/ItemExchangePackets.h"

namespace Net::GProtocol {
Result OnSend_R_ITEM_EXCHANGE_LIST();
Result OnSend_R_ITEM_EXCHANGE_DEAL(const ItemExchange::DealRequestParam& requestParam);

Result OnRecv_A_ITEM_EXCHANGE_LIST(PacketRead& packet);
// The price is gone at once; what it bought is in the mail.
Result OnRecv_A_ITEM_EXCHANGE_DEAL(PacketRead& packet, ItemExchange::DealAnswerParam& deal);
}  // namespace Net::GProtocol
