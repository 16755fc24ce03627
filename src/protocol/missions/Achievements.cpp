#include "protocol/missions/Achievements.h"

#include "facts/missions/MissionManager.h"
#include "net/Request.h"
#include "protocol/packets/AchievementPackets.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_ACHIEVEMENT_INFO() { return Request(R_MISSION_ACHIEVEMENT_INFO()); }
Result OnSend_R_MISSION_ACHIEVEMENT_REWARD(const Achievement::RewardSerialize& serialize) {
    return Request(R_MISSION_ACHIEVEMENT_REWARD{serialize});
}

Result OnSend_R_MISSION_HOF(int subCategoryID, Hof::RecordType recordType, int seasonDiff, Waiting waiting) {
    return Request(R_MISSION_HOF{subCategoryID, int(recordType), seasonDiff}, waiting);
}
Result OnSend_R_MISSION_HOF_MY_INFO(int seasonDiff, Waiting waiting) {
    return Request(R_MISSION_HOF_MY_INFO{seasonDiff}, waiting);
}

Result OnSend_R_HOF_INFO_RECURSION(std::vector<int> subCategories, Hof::RecordType recordType) {
    if (subCategories.empty()) return Result::Failed();
    auto result = OnSend_R_MISSION_HOF(subCategories.front(), recordType, 0);
    if (!result.isOK()) return result;
    auto& hof = MissionManager::Inst().hof;
    hof.ResetData();
    hof.packetData.hofPacketCache = {recordType, std::move(subCategories)};
    return result;
}
}  // namespace Net::GProtocol

