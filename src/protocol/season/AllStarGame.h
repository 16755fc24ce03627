#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "net/Result.h"

class PacketRead;

// The all-star game of a round: the league's games wait until it is over. It is resumed like a game of the club.
namespace Net::GProtocol {
Result OnSend_R_SEASON_ALLSTAR_START(Match::PlayType type, Match::PlayStyle style, bool isSkip);
Result OnSend_R_SEASON_ALLSTAR_END();

Result OnRecv_A_SEASON_ALLSTAR_START(PacketRead& packet);  // leaves the match in the schedule's matchDataMgr
Result OnRecv_A_SEASON_ALLSTAR_END(PacketRead& packet);    // it pays nothing, and the round stays
}  // namespace Net::GProtocol
