#include "protocol/mail/ItemExchange.h"

#include "net/Request.h"

using namespace ItemExchange;

namespace Net::GProtocol {
Result OnSend_R_ITEM_EXCHANGE_LIST() { return Request(R_ITEM_EXCHANGE_LIST()); }
Result OnSend_R_ITEM_EXCHANGE_DEAL(const DealRequestParam& requestParam) {
    return Request(R_ITEM_EXCHANGE_DEAL{requestParam});
}

Result OnRecv_A_ITEM_EXCHANGE_LIST(PacketRead& packet, ListAnswerParam& offers) { return Answer(packet, offers); }
Result OnRecv_A_ITEM_EXCHANGE_DEAL(PacketRead& packet, DealAnswerParam& deal) { return Answer(packet, deal); }
}  // namespace Net::GProtocol
