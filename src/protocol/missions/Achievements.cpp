#include "protocol/missions/Achievements.h"

#include "facts/missions/MissionManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/AchievementPackets.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_ACHIEVEMENT_INFO() { return Request(R_MISSION_ACHIEVEMENT_INFO()); }
Result OnSend_R_MISSION_ACHIEVEMENT_REWARD(const Achievement::RewardSerialize& serialize) {
    return Request(R_MISSION_ACHIEVEMENT_REWARD{serialize});
}
Result OnRecv_A_MISSION_ACHIEVEMENT_REWARD(PacketRead& packet, ItemUnits& rewards) {
    A_MISSION_ACHIEVEMENT_REWARD answer;
    auto result = Answer(packet, answer);
    auto& achievement = MissionManager::Inst().achievement;
    result.isOK() ? void(rewards = achievement.CompleteAchievement(answer)) : achievement.CancelClaim();
    Achievement::changed.Raise();
    return result;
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

using DataGlobalProtocol::OrShowFailure;
using namespace Net::GProtocol;

RECEIVE(A_MISSION_ACHIEVEMENT_INFO) {
    Net::A_MISSION_ACHIEVEMENT_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    MissionManager::Inst().achievement.SetItems(answer.groups);
    Achievement::changed.Raise();
    return result;
}

// False when there is nothing more to wait for.
static bool AskNext(Hof::PacketData& data) {
    constexpr auto sameWait = Net::Waiting::Hidden;  // the box of the first request is still up
    auto& [recordType, toCome] = data.hofPacketCache;
    if (!toCome.empty()) toCome.erase(toCome.begin());
    if (!toCome.empty()) return OnSend_R_MISSION_HOF(toCome.front(), recordType, 0, sameWait).isOK();
    return !data.isLoadedMyInfo && OnSend_R_MISSION_HOF_MY_INFO(0, sameWait).isOK();
}

RECEIVE(A_MISSION_HOF) {
    Net::A_MISSION_HOF answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    auto& hof = MissionManager::Inst().hof;
    hof.SetData(answer.others);
    if (result.isOK() && AskNext(hof.packetData)) return result;
    Net::ShowWaiting(false);
    if (result.isOK()) Hof::changed.Raise();
    return OrShowFailure(result);
}

RECEIVE(A_MISSION_HOF_MY_INFO) {
    Net::A_MISSION_HOF_MY_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& hof = MissionManager::Inst().hof;
    hof.SetData(answer);
    hof.packetData.isLoadedMyInfo = true;
    Hof::changed.Raise();
    return result;
}
