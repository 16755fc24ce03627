#pragma once
#include "cards/Roster.h"
#include "net/Result.h"

// Championships before their room is entered. What the answers tell is kept by ChampionshipManager.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_JOININFO(int roomID);
Result OnSend_R_CHAMP_PASSWORD_CHECK(int roomID, int password);
Result OnSend_R_CHAMP_JOIN(int roomID, int password, int teamTID, const Roster& roster);
Result OnSend_R_CHAMP_SERVER_CONFIG();
Result OnSend_R_CHAMP_USER_LINEUP_INFO(int gameIndex);
Result OnSend_R_USER_JOIN_CHAMP(int roomID);
Result OnSend_R_CHAMP_INVITE(int friendIndex);  // into the room that the player is in
Result OnSend_N_CHAMP_INVITE_ANSWER();

Result OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet);
}  // namespace Net::GProtocol
