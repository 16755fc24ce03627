#include "missions/repeat/RepeatMissionUI.h"

#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionResetTBL.h"
#include "foundation/app/DataCenter.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/repeat/RepeatMissionSlotGroupUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/lobby/Notices.h"
#include "protocol/missions/Missions.h"
#include "runtime/object/Reflect.h"
#include "texts/Missions.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/NotificationMsgUI.h"
#include "ui/widgets/UnitTabListUI.h"

COMPONENT(RepeatMissionUI)

static const bool repeatMissionAdded =
    MissionBoxUI::AddTab(MissionBoxUI::MissionTab::Repeated, {"RepeatMissionUI", &RepeatMission::changed});

static RepeatMission& repeatMission() { return MissionManager::Inst().repeatedMission; }

static bool CanPayAgain(const RepeatMission::Item& mission) {
    return mission.isRewardReceived && MissionResetTBL::BeginsAnew(*mission.missionTBLData);
}

void RepeatMissionUI::Init() {
    using enum Notification::Type;
    constexpr std::pair<int, Notification::Type> terms[] = {
        {Texts::daily, MissionDaily}, {Texts::weekly, MissionWeekly}, {Texts::monthly, MissionMonthly}};
    std::vector<UnitTabUI::SetInfo> tabs;
    for (auto [title, badge] : terms)
        tabs.push_back({.titleStringTID = title,
                        .index = int(tabs.size()),
                        .notiTypes = {badge},
                        .onClickIndex = Bind(this, &RepeatMissionUI::OnTouchMissionTab),
                        .isViewDivision = badge != MissionMonthly});
    tabListUI->Init(int(tabs.size()), tabs);
}

void RepeatMissionUI::Apply(int subTab) { OnTouchMissionTab(tabListUI->GetTab(subTab) ? subTab : 0); }

void RepeatMissionUI::OnTouchMissionTab(int index) {
    repeatMission().currSelectTermType = MissionTermType(index + 1);
    tabListUI->Adjust(index);
    AskForMissions();
}

int RepeatMissionUI::currTopindex() const { return +repeatMission().currSelectTermType - 1; }

void RepeatMissionUI::AskForMissions() {
    isExpireMissions = repeatMission().dailyResetExpire.isExpire();
    Net::GProtocol::OnSend_R_MISSION_REPEATED_INFO(repeatMission().currSelectTermType);
}

void RepeatMissionUI::Refresh() {
    auto& missions = repeatMission();
    if (!missions.dailyResetExpire.isExpire()) isExpireMissions = false;
    UIUtil::SetButtonEnabled(button_Reward, !missions.eligibleRewardSlotNumberList().empty());
    auto shown = missions.GetMissionList(missions.currSelectTermType);
    UIUtil::SetActive(button_BeginAnew, std::ranges::any_of(shown, CanPayAgain));
    missionSlotGroupUI->Apply(shown);
}

void RepeatMissionUI::TellOfLapsedRewards() {
    constexpr auto lapsed = Notification::Type::MissionDailyReset;
    auto& badges = *DataCenter::Inst::notificationMgr;
    if (!badges.IsValid(lapsed)) return;
    NotificationMsgUI::Open(lapsed);
    badges.ForceExpire(lapsed);
    badges.Refresh();
    Net::GProtocol::OnSend_N_GAMENOTI_UPDATE(lapsed);
}

void RepeatMissionUI::OnClickReceiveAllRewards() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_MISSION_REPEATED_RECV_REWARD(repeatMission().eligibleRewardSlotNumberList());
}

void RepeatMissionUI::OnClickBeginAnew() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!repeatMission().eligibleRewardSlotNumberList().empty()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::takeRewardsFirst);
        return;
    }
    auto& cost = *MissionResetTBL::GetData(+MissionTermType::Daily);
    auto question = MessageBoxData::Ask(
        AppString::GetString(Texts::askToBeginAnew), [] { Net::GProtocol::OnSend_R_MISSION_REPEATED_RESET(); },
        AppString::GetString(Texts::beginAnew));
    question.itemUnits = {{ItemTBL::GetMoneyTID(cost.moneyType), cost.price}};
    MessageBoxUI::Open(std::move(question));
}

// The badge for what has lapsed comes behind the answer that brings the new day.
void RepeatMissionUI::OnFrame() {
    TellOfLapsedRewards();
    if (!isExpireMissions && repeatMission().dailyResetExpire.isExpire()) AskForMissions();
}
