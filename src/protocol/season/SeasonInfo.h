#pragma once
#include "net/Result.h"

class PacketRead;

// Starting, loading and giving up a season. Each answer of the load rebuilds its slice, and leaves in
// SeasonManager::loadState what is to be asked for next.
namespace Net::GProtocol {
Result OnSend_R_SEASON_PLAY_INFO();
Result OnSend_R_SEASON_INFO();
Result OnSend_R_SEASON_INFO_TEAM();
Result OnSend_R_SEASON_INFO_RECORD();
Result OnSend_R_SEASON_INFO_ROUND();
Result OnSend_R_SEASON_DESTROY();
Result OnSend_R_SEASON_START(int seasonLevel, int userTeamTID);

Result OnRecv_A_SEASON_PLAY_INFO(PacketRead& packet);
Result OnRecv_A_SEASON_INFO(PacketRead& packet);
Result OnRecv_A_SEASON_INFO_TEAM(PacketRead& packet);
Result OnRecv_A_SEASON_INFO_RECORD(PacketRead& packet);
Result OnRecv_A_SEASON_INFO_ROUND(PacketRead& packet);  // leaves the state to whoever has asked
Result OnRecv_A_SEASON_DESTROY(PacketRead& packet);
Result OnRecv_A_SEASON_START(PacketRead& packet);

void RestClub();  // with each step after which the service has rested it

bool isNoSeason(const Result& info);  // A_SEASON_INFO has said that there is none to load
}  // namespace Net::GProtocol
