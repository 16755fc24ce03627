#pragma once
#include "net/Result.h"
#include "protocol/packets/PlayMissionPackets.h"

// What matches count. They take no lock, and nothing waits for them.
namespace Net::GProtocol {
Result OnSend_N_MISSION_INGAME_LIST(uint8_t gameType, std::vector<Mission::Play::PKT_NotifyParam> lst);
Result OnSend_R_MISSION_INGAME_UPDATE(uint8_t gameType, std::vector<Mission::Play::PKT_NotifyParam> lst);
Result OnSend_N_MISSION_INGAME_REWARD(uint8_t gameType, std::vector<Mission::Play::PKT_NotifyParam> lst);
Result OnSend_R_MISSION_INGAME_LIST(int gameType);
Result OnSend_N_MISSION_OUTBREAK_REWARD(std::vector<int> missions);
}  // namespace Net::GProtocol
