#pragma once
#include <vector>

#include "net/Result.h"
#include "runtime/object/Shared.h"

class PlayerBase;

// Free agents and trades. The answers fill the club's faData and tradeData.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_SCOUT_INFO();
Result OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(int slotNo);
Result OnSend_R_MYCLUB_SCOUT_RECRUIT(int slotNo);
Result OnSend_R_MYCLUB_COMBINATE_INFO();
Result OnSend_R_MYCLUB_COMBINATE(const std::vector<int>& cardUIDs, int optionTID);
Result OnSend_R_MYCLUB_COMBINATE_RETRY();
Result OnSend_R_MYCLUB_COMBINATE_RECRUIT();

Result OnRecv_A_MYCLUB_SCOUT_INFO(PacketRead& packet);
Result OnRecv_A_MYCLUB_SCOUT_SLOTEXTEND(PacketRead& packet);
Result OnRecv_A_MYCLUB_SCOUT_RECRUIT(PacketRead& packet, Shared<PlayerBase>& card);
Result OnRecv_A_MYCLUB_COMBINATE_INFO(PacketRead& packet);
Result OnRecv_A_MYCLUB_COMBINATE(PacketRead& packet);
Result OnRecv_A_MYCLUB_COMBINATE_RETRY(PacketRead& packet);
Result OnRecv_A_MYCLUB_COMBINATE_RECRUIT(PacketRead& packet, Shared<PlayerBase>& card);
}  // namespace Net::GProtocol
