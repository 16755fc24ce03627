#pragma once
#include "cards/items/ItemUnit.h"
#include "net/Result.h"
#include "protocol/packets/MailPackets.h"

class PlayerBase;

namespace Net {
// What was in some letters.
struct MailRecvData {
    std::vector<int64_t> successMails, failedMails;
    ItemUnits items;  // one for each kind
    std::vector<Shared<PlayerBase>> cards;
};
}  // namespace Net

namespace Net::GProtocol {
Result OnSend_R_MAILITEM_LIST(int mailIndex, int mailCount);
Result OnSend_R_MAILITEM_RECV(int64_t mailUID);
Result OnSend_R_MAILITEM_RECV_ALL(std::vector<int64_t> mailUIDs);  // the first five
Result OnSend_R_MAILITEM_DELETE(int64_t mailUID);

// Asks for the next page until all letters are there.
Result OnRecv_A_MAILITEM_LIST(PacketRead& packet);
Result OnRecv_A_MAILITEM_RECV(PacketRead& packet, MailRecvData& received);
Result OnRecv_A_MAILITEM_DELETE(PacketRead& packet);
}  // namespace Net::GProtocol
