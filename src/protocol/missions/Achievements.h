#pragma once
#include "facts/missions/Achievement.h"
#include "facts/missions/Hof.h"
#include "net/Result.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_ACHIEVEMENT_INFO();
Result OnSend_R_MISSION_ACHIEVEMENT_REWARD(const Achievement::RewardSerialize& serialize);
Result OnRecv_A_MISSION_ACHIEVEMENT_REWARD(PacketRead& packet, ItemUnits& rewards);

// The records of these kinds, one after another, and then the player's own. The game waits until all are there.
Result OnSend_R_HOF_INFO_RECURSION(std::vector<int> subCategories, Hof::RecordType recordType);
}  // namespace Net::GProtocol
