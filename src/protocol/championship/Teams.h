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
}  // namespace Net::GProtocol
