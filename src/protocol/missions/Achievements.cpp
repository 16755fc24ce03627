#include "protocol/missions/Achievements.h"

#include "lobby/alarm/AlarmBoxUI.h"
#include "lobby/contentslock/ContentsLock.h"
#include "missions/MissionManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/missions/Rewards.h"
#include "protocol/packets/AchievementPackets.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_ACHIEVEMENT_INFO() { return Request(R_MISSION_ACHIEVEMENT_INFO()); }
Result OnSend_R_MISSION_ACHIEVEMENT_REWARD(int group, int step) {
    return Request(R_MISSION_ACHIEVEMENT_REWARD{{{group, uint8_t(step)}}});
}

static Result AskNext(const Hof& hof) {
    return Request(R_MISSION_HOF{hof.loadedSubCategories.front(), int(hof.recordType), 0});
}
Result OnSend_R_MISSION_HOF(std::vector<int> subCategories, Hof::RecordType recordType) {
    if (subCategories.empty()) return Result::Failed();
    auto& hof = MissionManager::Inst().hof;
    hof.loadedSubCategories = std::move(subCategories);
    hof.recordType = recordType;
    return AskNext(hof);
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_MISSION_ACHIEVEMENT_INFO) {
    Net::A_MISSION_ACHIEVEMENT_INFO answer;
    auto result = Net::Answer(packet, answer);
    for (auto& group : answer.groups)
        MissionManager::Inst().achievement.groups[group.achievementGroup] = {group.rewardStep, group.clearCount};
    return OrShowFailure(result);
}

RECEIVE(E_MISSION_ACHIEVEMENT_CLEAR) {
    constexpr int achievements = 90050300;
    for (auto& step : ReadFields<Net::E_MISSION_ACHIEVEMENT_CLEAR>(packet).steps)
        if (!ContentsLock::IsLock(achievements))
            AlarmBoxUI::OnAchievementComplete(AchievementTBL::GetData(step.group, step.rewardStep + 1),
                                              AlarmBoxUI::MoveOnOk(achievements));
    return Net::Result::OK();
}

RECEIVE(A_MISSION_ACHIEVEMENT_REWARD) {
    Net::A_MISSION_ACHIEVEMENT_REWARD answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    for (auto& step : answer.steps) MissionManager::Inst().achievement.groups[step.group].rewardStep = step.step;
    ShowRewards(answer.rewards);
    return result;
}

RECEIVE(A_MISSION_HOF) {
    Net::A_MISSION_HOF answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& hof = MissionManager::Inst().hof;
    for (auto& from : answer.holders) {
        auto& item = hof.items[from.TID];
        item = {from.accountID,   from.accountExp,    from.emblemTID,     from.record,
                from.accountName, item.myTotalRecord, item.mySeasonRecord};
    }
    if (!hof.loadedSubCategories.empty()) hof.loadedSubCategories.erase(hof.loadedSubCategories.begin());
    if (!hof.loadedSubCategories.empty())
        Net::GProtocol::AskNext(hof);
    else if (!hof.isLoadedMyInfo)
        Net::Request(Net::R_MISSION_HOF_MY_INFO());
    return result;
}

RECEIVE(A_MISSION_HOF_MY_INFO) {
    Net::A_MISSION_HOF_MY_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& hof = MissionManager::Inst().hof;
    for (auto& record : answer.season) hof.items[record.TID].mySeasonRecord = record.record;
    for (auto& record : answer.total) hof.items[record.TID].myTotalRecord = record.record;
    hof.isLoadedMyInfo = true;
    return result;
}
