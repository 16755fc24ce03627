#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "net/NetworkManager.h"
#include "net/Result.h"
#include "protocol/packets/TournamentPackets.h"

// A room on the championship server: its members, its tournament, and the ways out of it.
namespace Net::GProtocol {
Result OnSend_R_USER_JOIN_CHAMP(int roomID);
Result OnSend_R_CHAMP_INFO();
Result OnSend_R_CHAMP_STARTTIME_REDUCTION();  // the host doesn't wait for more members
Result OnSend_R_CHAMP_TOURNAMENT_REWARD();
Result OnSend_R_CHAMP_INVITE(int accountID);  // a friend
Result OnSend_R_CHAMP_JOIN_CANCEL();          // before the start
Result OnSend_R_CHAMP_QUIT();                 // after it

// An operator's
Result OnSend_R_CHAMP_TEST(R_CHAMP_TEST::Wish wish);
Result OnSend_N_CHAMP_TEST_FORCE_REGIST();  // one more member

void OnCHXConnectResult_Champ(const NetworkResult& connected);  // who can't get in hears it like a refusal
Result OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet);
Result OnRecv_A_CHAMP_INFO(PacketRead& packet);
Result OnRecv_E_CHAMP_JOIN(PacketRead& packet);
Result OnRecv_E_CHAMP_JOIN_CANCEL(PacketRead& packet);
Result OnRecv_E_CHAMP_CANCEL(PacketRead& packet);
Result OnRecv_E_CHAMP_STARTTIME_REDUCTION(PacketRead& packet);
Result OnRecv_E_CHAMP_TOURNAMENT_START(PacketRead& packet);
Result OnRecv_E_CHAMP_TOURNAMENT_UPDATE(PacketRead& packet);
Result OnRecv_A_CHAMP_TOURNAMENT_REWARD(PacketRead& packet, Championship::TournamentReward& end);
// He is out of the room: what he was in it.
Result OnRecv_A_CHAMP_QUIT(PacketRead& packet, Championship::ChampionshipQuit& quit);
Result OnRecv_A_CHAMP_JOIN_CANCEL(PacketRead& packet, Championship::ChampionshipQuit& quit);
}  // namespace Net::GProtocol
