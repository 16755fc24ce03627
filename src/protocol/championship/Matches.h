#pragma once
#include "net/Result.h"

// The matches of championships: how they begin, and what came of them.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_MATCH_START(bool isReady);
Result OnSend_R_CHAMP_MATCH_CONTINUE();
Result OnSend_N_CHAMP_SCENE_OUT();  // he has left the room's screen

Result OnRecv_A_CHAMP_MATCH_START(PacketRead& packet);  // a match of his that still runs
Result OnRecv_A_CHAMP_MATCH_CONTINUE(PacketRead& packet);
Result OnRecv_E_CHAMP_CHANGE_READY_STATE(PacketRead& packet);
Result OnRecv_E_MATCH_MATCHING_CHAMP(PacketRead& packet);
Result OnRecv_E_CHAMP_MATCH_RESULT(PacketRead& packet);  // anybody's: the bracket moves on

void ConnectToChampionshipMatch(int matchID, const std::string& host, uint16_t port);
Result OnRecv_E_NETWORKMATCH_MATCH_ENTER_CHAMP(PacketRead& packet);  // both are there

// What it pays; its result has come from the match server.
Result OnRecv_E_NETWORKMATCH_MATCH_END_CHAMP(PacketRead& packet);
Result OnRecv_E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY(PacketRead& packet);
}  // namespace Net::GProtocol
