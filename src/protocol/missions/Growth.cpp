#include "protocol/missions/Growth.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/lobby/DashBoardManager.h"
#include "facts/missions/MissionManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/looks/UserInfoSkinBoxUI.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/growth/MissionGuideUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/MissionPackets.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppMove.h"
#include "ui/locks/ContentsLockUIManager.h"
#include "ui/reward/RewardEffectBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace Net::GProtocol {
static void SetGrowth(const MISSION_GROW& mission) {
    auto& missions = MissionManager::Inst();
    missions.Setting_Growth(mission.seasonTID, mission.missionTID, mission.count, mission.isClear == 1,
                            mission.isReceiveReward == 1);
    missions.growthMission.CheckClear();
}

Result OnSend_R_MISSION_GROW_REWARD(int seasonTID) { return Request(R_MISSION_GROW_REWARD{seasonTID}); }

Result OnRecv_A_MISSION_GROW_REWARD(PacketRead& packet, MissionGrowReward& reward) {
    A_MISSION_GROW_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& account = UserInfo::Inst().account;
    auto before = account;
    SetGrowth(answer.next);
    account.accountExp = answer.accountExp;
    reward = {.seasonTID = answer.next.seasonTID,
              .tID = answer.rewardedTID,
              .endExp = answer.gainedExp,
              .prevExp = before.accountExp,
              .startLevel = before.accountLevel(),
              .endLevel = account.accountLevel(),
              .reward = {answer.itemTID, answer.itemCount}};
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

static void ShowGrowthOf(int seasonTID) {
    constexpr auto tab = MissionBoxUI::MissionTab::Growth;
    if (MissionBoxUI::IsActive())
        MissionBoxUI::Open({tab, seasonTID});
    else
        AppMove::Action(Mission::Growth::contentsID, seasonTID);
}

RECEIVE(E_MISSION_GROW_PROGRESS) {
    if (ContentsLock::IsLock(Mission::Growth::contentsID)) return Net::Result::OK();
    auto mission = ReadFields<Net::E_MISSION_GROW_PROGRESS>(packet).mission;
    Net::GProtocol::SetGrowth(mission);
    MissionGuideUI::Setting();
    MissionGuideUI::Refresh();
    MissionGuideUI::EffectRefresh();
    MissionBoxUI::Refresh(MissionBoxUI::MissionTab::Growth);
    if (!MissionManager::Inst().IsRewardGrowth(mission.seasonTID, mission.missionTID)) return Net::Result::OK();
    AlarmBoxUI::OnMission_GrowthComplete(MissionGrowTBL::GetData(mission.seasonTID, mission.missionTID),
                                         [season = mission.seasonTID](AlarmBox::ButtonID answer) {
                                             UserInfoSkinBoxUI::Close();
                                             if (answer == AlarmBox::ButtonID::Ok) ShowGrowthOf(season);
                                         });
    return Net::Result::OK();
}

static RewardEffectBoxUI::SetInfo ToShow(const Net::MissionGrowReward& from) {
    constexpr int expDesc = 990860, missionTitle = 990861, missionDesc = 990862;
    RewardEffectBoxUI::SetInfo show;
    show.SetExp(expDesc, from.endExp, from.prevExp, from.startLevel, from.endLevel);
    show.missionSetInfo.titleID = missionTitle;
    if (auto mission = MissionGrowTBL::GetData(from.seasonTID, from.tID))
        show.missionSetInfo.desc =
            Manage::Utility::GetStringFormat(missionDesc, Mission::Growth::Utility::GetGrowthNumNameString(*mission));
    show.missionSetInfo.Add(from.reward);
    return show;
}

RECEIVE(A_MISSION_GROW_REWARD) {
    Net::MissionGrowReward reward;
    auto result = Net::GProtocol::OnRecv_A_MISSION_GROW_REWARD(packet, reward);
    if (!result.isOK()) return OrShowFailure(result);
    MainTopUI::Refresh();
    MissionGuideUI::Open(false);
    MissionGuideUI::SetMissionSceneChange(false);
    auto showNextStep = [] {
        MissionGuideUI::Open(true);
        MissionBoxUI::Refresh(MissionBoxUI::MissionTab::Growth);
    };
    if (!RewardEffectBoxUI::Open(ToShow(reward), showNextStep)) showNextStep();
    if (MainUI::IsActiveUI(UI::UserInfoBoxUI)) {
        DataCenter::Inst::dashboardMgr->subTab = 0;
        Net::GProtocol::OnSend_R_ACCOUNT_GAMEINFO(UserInfo::Inst().accountID());
    }
    ContentsLockUIManager::Refresh();
    return result;
}
