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

// The box of the first request stays up until all are there.
static Result AskForRecords(std::vector<int> subCategories, Hof::RecordType recordType,
                            Waiting waiting = Waiting::Shown) {
    const R_MISSION_HOF first{subCategories.front(), int(recordType)};
    subCategories.erase(subCategories.begin());
    const Result sent = Request(first, waiting);
    Packet::AddAsker(first.id, FieldsOf(first), [toCome = std::move(subCategories), recordType](auto) {
        constexpr auto sameWait = Waiting::Hidden;
        const bool hasOwn = MissionManager::Inst().hof.isLoadedMyInfo;
        if (!toCome.empty() && AskForRecords(toCome, recordType, sameWait).isOK()) return;
        if (toCome.empty() && !hasOwn && Request(R_MISSION_HOF_MY_INFO(), sameWait).isOK()) return;
        ShowWaiting(false);
        Hof::changed.Raise();
    });
    return sent;
}

Result OnSend_R_HOF_INFO_RECURSION(std::vector<int> subCategories, Hof::RecordType recordType) {
    if (subCategories.empty() || Packet::IsLock(R_MISSION_HOF::id)) return Result::Failed();
    MissionManager::Inst().hof.ResetData();
    return AskForRecords(std::move(subCategories), recordType);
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

RECEIVE(A_MISSION_HOF) {
    Net::A_MISSION_HOF answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (!result.isOK()) Net::ShowWaiting(false);
    MissionManager::Inst().hof.SetData(answer.others);
    return OrShowFailure(result);
}

RECEIVE(A_MISSION_HOF_MY_INFO) {
    Net::A_MISSION_HOF_MY_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& hof = MissionManager::Inst().hof;
    hof.SetData(answer);
    hof.isLoadedMyInfo = true;
    Hof::changed.Raise();
    return result;
}
