#include "missions/repeat/RepeatMissionSlotGroupUI.h"

#include "facts/locks/ContentsID.h"
#include "facts/missions/MissionTables.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/repeat/RepeatMissionSlotUI.h"
#include "missions/repeat/RepeatMissionUI.h"
#include "protocol/missions/Missions.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(RepeatMissionSlotGroupUI)

void RepeatMissionSlotGroupUI::Apply(const std::vector<RepeatMission::Item>& missionList) {
    topScrollRect->RemoveAll();
    bottomScrollRect->RemoveAll();
    for (int slotOrder = 1; auto& mission : missionList) {
        bool isOnTop = mission.role == MissionRole::Main && mission.termType == MissionTermType::Daily;
        auto slot = (isOnTop ? topScrollRect : bottomScrollRect)->AddItem<RepeatMissionSlotUI>();
        slot->Apply(mission, slotOrder++, Bind(this, &RepeatMissionSlotGroupUI::OnInteractMission));
    }
    UIUtil::SetActive(group_Top, topScrollRect->count() > 0);
    topScrollRect->SetEnable(false);
    topScrollRect->ResetPosition();
    bottomScrollRect->ResetPosition();
}

void RepeatMissionSlotGroupUI::OnInteractMission(const RepeatMission::Item& item) {
    using enum RepeatMission::Item::State;
    if (item.missionState() == EligibleReward) Net::GProtocol::OnSend_R_MISSION_REPEATED_RECV_REWARD({item.claim()});
    if (item.missionState() == OnGoing) OnSceneMove(item.missionTBLData->moveSceneNo);
}

// A mission that is done in another term only turns the page.
void RepeatMissionSlotGroupUI::OnSceneMove(int moveID) {
    auto tab = MissionBoxUI::GetUI<RepeatMissionUI>(MissionBoxUI::MissionTab::Repeated);
    if (!tab) return;
    int term = moveID == ContentsID::dailyMissions ? 0 : moveID == ContentsID::weeklyMissions ? 1 : -1;
    if (term >= 0 && term != tab->currTopindex())
        tab->OnTouchMissionTab(term);
    else
        AppMove::Action(moveID);
}
