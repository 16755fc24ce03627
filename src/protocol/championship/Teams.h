#pragma once
#include "cards/PlayerBase.h"
#include "facts/championship/data/ChampionshipTeam.h"
#include "net/Result.h"
#include "protocol/packets/ChampionshipPackets.h"

class Roster;

// The team that a member has entered with.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_LINEUP_UPDATE(int teamTID, const Shared<Roster>& roster);
// Two cards of his lineup; without both nothing is asked.
Result OnSend_R_CHAMP_LINEUP_POSITION_SWAP(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst);
Result OnSend_R_CHAMP_LINEUP_SWAP(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst);

// The player's own becomes his team. None, and a word to him, when this game doesn't know one of its cards.
Shared<Championship::Team> TakeTeam(const A_CHAMP_USER_LINEUP_INFO& told);
Result OnRecv_A_CHAMP_LINEUP_UPDATE(PacketRead& packet);
Result OnRecv_A_CHAMP_LINEUP_POSITION_SWAP(PacketRead& packet);
Result OnRecv_A_CHAMP_LINEUP_SWAP(PacketRead& packet);
}  // namespace Net::GProtocol
