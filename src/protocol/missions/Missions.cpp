#include "protocol/missions/Missions.h"

#include "cards/items/ItemUnit.h"
#include "lobby/account/UserInfo.h"
#include "lobby/alarm/AlarmBoxUI.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/contentslock/ContentsLockUIManager.h"
#include "lobby/topbar/MainTopUI.h"
#include "missions/MissionManager.h"
#include "platform/PlatformAchievementTBL.h"
#include "platform/TPSDK.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/missions/Rewards.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_REPEATED_INFO(MissionTermType termType) {
    return Request(R_MISSION_REPEATED_INFO{uint8_t(termType)});
}
Result OnSend_R_MISSION_REPEATED_RECV_REWARD(std::vector<R_MISSION_REPEATED_RECV_REWARD::Slot> slots) {
    return Request(R_MISSION_REPEATED_RECV_REWARD{uint8_t(MissionManager::Inst().repeatedMission.currSelectTermType),
                                                  std::move(slots)});
}
Result OnSend_R_MISSION_REPEATED_RESET() { return Request(R_MISSION_REPEATED_RESET()); }
Result OnSend_R_MISSION_GROW_REWARD(int seasonTID) { return Request(R_MISSION_GROW_REWARD{seasonTID}); }

Result OnSend_N_MISSION_INGAME_LIST(const PLAY_MISSIONS& missions) { return Send(N_MISSION_INGAME_LIST{missions}); }
Result OnSend_R_MISSION_INGAME_UPDATE(const PLAY_MISSIONS& missions) { return Send(R_MISSION_INGAME_UPDATE{missions}); }
Result OnSend_N_MISSION_INGAME_REWARD(const PLAY_MISSIONS& missions) { return Send(N_MISSION_INGAME_REWARD{missions}); }
Result OnSend_R_MISSION_INGAME_LIST(int gameType) { return Send(R_MISSION_INGAME_LIST{uint8_t(gameType)}); }
Result OnSend_N_MISSION_OUTBREAK_REWARD(const std::vector<int>& missions) {
    return Send(N_MISSION_OUTBREAK_REWARD{missions});
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_MISSION_REPEATED_INFO) {
    constexpr int spare = 5;  // seconds: the service's day has surely begun then
    Net::A_MISSION_REPEATED_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& missions = MissionManager::Inst().repeatedMission;
    auto term = MissionTermType(answer.termType);
    missions.dailyResetExpire.Active(answer.dailyResetRemain + spare);
    std::erase_if(missions.missionList, [=](auto& mission) { return mission.termType == term; });
    for (auto& from : answer.missions)
        missions.missionList.push_back(
            {MissionRole(from.role), term, from.slotNumber, MissionRepeatTBL::GetData(from.missionTID),
             std::min(from.clearCount, from.clearCountMax), from.clearCountMax, from.isReceiveReward});
    return result;
}

RECEIVE(A_MISSION_REPEATED_RECV_REWARD) {
    Net::A_MISSION_REPEATED_RECV_REWARD answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    MainTopUI::Refresh();
    Net::GProtocol::OnSend_R_MISSION_REPEATED_INFO(MissionTermType(answer.termType));
    ShowRewards(answer.rewards);
    return result;
}

RECEIVE(A_MISSION_REPEATED_RESET) {
    Net::A_MISSION_REPEATED_RESET answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    Net::GProtocol::OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}

RECEIVE(E_MISSION_REPEATED_CLEAR) {
    constexpr int missions = 90050100, pageOfDay = 90050110, toNextTerm = 10;
    for (int TID : ReadFields<Net::E_MISSION_REPEATED_CLEAR>(packet).missionTIDs) {
        auto mission = MissionRepeatTBL::GetData(TID);
        if (!mission || ContentsLock::IsLock(missions)) continue;
        int page = pageOfDay + toNextTerm * (+mission->missionTermType - 1);
        AlarmBoxUI::OnDailyMissionComplete(mission, AlarmBoxUI::MoveOnOk(page));
    }
    return Net::Result::OK();
}

RECEIVE(E_MISSION_PROVIDER) {
    for (int tID : ReadFields<Net::E_MISSION_PROVIDER>(packet).achievements)
        if (auto achievement = PlatformAchievementTBL::GetData(tID))
            TPSDK::UnlockAchievement(TPSDK::isGooglePlayBuild ? achievement->googlePlayCode : "");
    return Net::Result::OK();
}

static void SetGrowth(const Net::MISSION_GROW& mission) {
    MissionManager::Inst().Setting_Growth(mission.seasonTID, mission.missionTID, mission.count, mission.isClear == 1,
                                          mission.isReceiveReward == 1);
}

RECEIVE(E_MISSION_GROW_PROGRESS) {
    constexpr int growthMissions = 90050200;
    if (ContentsLock::IsLock(growthMissions)) return Net::Result::OK();
    auto mission = ReadFields<Net::E_MISSION_GROW_PROGRESS>(packet).mission;
    SetGrowth(mission);
    if (MissionManager::Inst().IsRewardGrowth(mission.seasonTID, mission.missionTID))
        AlarmBoxUI::OnMission_GrowthComplete(MissionGrowTBL::GetData(mission.seasonTID, mission.missionTID),
                                             AlarmBoxUI::MoveOnOk(growthMissions));
    return Net::Result::OK();
}

RECEIVE(A_MISSION_GROW_REWARD) {
    Net::A_MISSION_GROW_REWARD answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    SetGrowth(answer.next);
    UserInfo::Inst().account.accountExp = answer.accountExp;
    MainTopUI::Refresh();
    ContentsLockUIManager::Refresh();
    ShowRewards({{answer.itemTID, answer.itemCount}});
    return result;
}
