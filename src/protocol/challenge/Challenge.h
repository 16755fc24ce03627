#pragma once
#include "net/Result.h"

namespace Net {
struct A_RANKBREAKER_ROSTERINFO;
struct UserLineupInfo;
}

// The weekly challenge: its seasons, its rankers and what the days have paid. ChallengeManager keeps what the answers
// bring.
namespace Net::GProtocol {
Result OnSend_R_RANKBREAKER_LIST();
Result OnRecv_A_RANKBREAKER_LIST(PacketRead& packet);
UserLineupInfo ToLineup(const A_RANKBREAKER_ROSTERINFO& told);
Result OnRecv_E_RANKBREAKER_REWARD(PacketRead& packet);

// A match against a ranker
Result OnSend_R_RANKBREAKER_START(int rankerUID, int ticketUID);
Result OnRecv_A_RANKBREAKER_START(PacketRead& packet);
Result OnSend_R_RANKBREAKER_CONTINUE(int rankerUID);
Result OnRecv_A_RANKBREAKER_CONTINUE(PacketRead& packet);
Result OnRecv_E_RANKBREAKER_MATCHINFO(PacketRead& packet, bool& isContinue);
bool isChallengeOver(const Result& match);  // what was taken up has its result already
Result OnSend_R_RANKBREAKER_END();
Result OnRecv_A_RANKBREAKER_END(PacketRead& packet);
}  // namespace Net::GProtocol
