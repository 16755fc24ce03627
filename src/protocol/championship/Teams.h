#pragma once
#include "cards/PlayerBase.h"
#include "net/Result.h"

class Roster;

// The team that a member has entered with.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_USER_LINEUP_INFO(int accountID);
Result OnSend_R_CHAMP_LINEUP_UPDATE(int teamTID, const Shared<Roster>& roster);
// Two cards of his lineup; without both nothing is asked.
Result OnSend_R_CHAMP_LINEUP_POSITION_SWAP(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst);
Result OnSend_R_CHAMP_LINEUP_SWAP(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst);

Result OnRecv_A_CHAMP_USER_LINEUP_INFO(PacketRead& packet);  // his own becomes his team
Result OnRecv_A_CHAMP_LINEUP_UPDATE(PacketRead& packet);
Result OnRecv_A_CHAMP_LINEUP_POSITION_SWAP(PacketRead& packet);
Result OnRecv_A_CHAMP_LINEUP_SWAP(PacketRead& packet);
}  // namespace Net::GProtocol
