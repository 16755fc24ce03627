#pragma once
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

Result OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet);
}  // namespace Net::GProtocol
