#pragma once
#include "missions/Hof.h"
#include "net/Result.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_ACHIEVEMENT_INFO();
Result OnSend_R_MISSION_ACHIEVEMENT_REWARD(int group, int step);
// The records of these kinds, one after another, and then the player's own.
Result OnSend_R_MISSION_HOF(std::vector<int> subCategories, Hof::RecordType recordType);
}  // namespace Net::GProtocol
