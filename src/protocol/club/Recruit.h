#pragma once
#include "net/Result.h"
#include "runtime/object/Shared.h"

class PlayerBase;

// Free agents and trades. The answers fill the club's faData; who asks about a trade hears of it himself.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_SCOUT_INFO();
Result OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(int slotNo);
Result OnSend_R_MYCLUB_SCOUT_RECRUIT(int slotNo);
Result OnSend_R_MYCLUB_COMBINATE_RECRUIT();

Result OnRecv_A_MYCLUB_SCOUT_INFO(PacketRead& packet);
Result OnRecv_A_MYCLUB_SCOUT_SLOTEXTEND(PacketRead& packet);
Result OnRecv_A_MYCLUB_SCOUT_RECRUIT(PacketRead& packet, Shared<PlayerBase>& card);
Result OnRecv_A_MYCLUB_COMBINATE(PacketRead& packet);
Result OnRecv_A_MYCLUB_COMBINATE_RETRY(PacketRead& packet, int& cardTID);
Result OnRecv_A_MYCLUB_COMBINATE_RECRUIT(PacketRead& packet, Shared<PlayerBase>& card);
}  // namespace Net::GProtocol
