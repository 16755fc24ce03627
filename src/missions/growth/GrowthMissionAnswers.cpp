// What the player sees of his growth missions.
#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/growth/MissionGuideUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Profile.h"
#include "protocol/missions/Growth.h"
#include "protocol/packets/MissionPackets.h"
#include "texts/Market.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppMove.h"
#include "ui/locks/ContentsLockUIManager.h"
#include "ui/reward/RewardEffectBoxUI.h"

OTHER_POPUPS(UserInfoSkinBoxUI, UserInfoBoxUI)

using DataGlobalProtocol::OrShowFailure;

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
    if (!MissionManager::Inst().IsRewardGrowth(mission.seasonTID, mission.missionTID)) return Net::Result::OK();
    AlarmBoxUI::OnMission_GrowthComplete(MissionGrowTBL::GetData(mission.seasonTID, mission.missionTID),
                                         [season = mission.seasonTID](AlarmBox::ButtonID answer) {
                                             MainUI::InactiveUI(UI::UserInfoSkinBoxUI);
                                             if (answer == AlarmBox::ButtonID::Ok) ShowGrowthOf(season);
                                         });
    return Net::Result::OK();
}

static RewardEffectBoxUI::SetInfo ToShow(const Net::MissionGrowReward& from) {
    RewardEffectBoxUI::SetInfo show;
    show.SetExp(Texts::earnedExperience, from.endExp, from.prevExp, from.startLevel, from.endLevel);
    show.missionSetInfo.titleID = Texts::missionComplete;
    if (auto mission = MissionGrowTBL::GetData(from.seasonTID, from.tID))
        show.missionSetInfo.desc = Manage::Utility::GetStringFormat(
            Texts::missionRewardInMail, Mission::Growth::Utility::GetGrowthNumNameString(*mission));
    show.missionSetInfo.Add(from.reward);
    return show;
}

RECEIVE(A_MISSION_GROW_REWARD) {
    Net::MissionGrowReward reward;
    auto result = Net::GProtocol::OnRecv_A_MISSION_GROW_REWARD(packet, reward);
    if (!result.isOK()) return OrShowFailure(result);
    MissionGuideUI::Open(false);
    MissionManager::Inst().growthMission.isFollowed = false;
    auto showNextStep = [] { MissionGuideUI::Open(true); };
    if (!RewardEffectBoxUI::Open(ToShow(reward), showNextStep)) showNextStep();
    if (MainUI::IsActiveUI(UI::UserInfoBoxUI)) Net::GProtocol::VisitProfile(UserInfo::Inst().accountID());
    ContentsLockUIManager::Refresh();
    return result;
}
