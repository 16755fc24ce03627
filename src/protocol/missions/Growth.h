#pragma once
#include "cards/items/ItemUnit.h"
#include "net/Result.h"

namespace Net {
struct MISSION_GROW;

// What came of a mission that leads a new player through the game.
struct MissionGrowReward {
    int seasonTID = 0, tID = 0;
    int64_t endExp = 0;   // that he gained
    int64_t prevExp = 0;  // that he had before
    int startLevel = 0, endLevel = 0;
    ItemUnitEx reward;
};
}  // namespace Net

namespace Net::GProtocol {
void SetGrowth(const MISSION_GROW& mission);         // as the service counts it
Result OnSend_R_MISSION_GROW_REWARD(int seasonTID);  // of the mission that he has come to
Result OnRecv_A_MISSION_GROW_REWARD(PacketRead& packet, MissionGrowReward& reward);
}  // namespace Net::GProtocol
