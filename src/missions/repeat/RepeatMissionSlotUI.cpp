#include "missions/repeat/RepeatMissionSlotUI.h"

#include "cards/items/ItemTBL.h"
#include "facts/missions/MissionTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Missions.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"

RECORD(RepeatMissionSlotUI::RewardUI)
COMPONENT(RepeatMissionSlotUI)

using MissionState = RepeatMission::Item::State;

bool RepeatMissionSlotUI::RewardUI::Apply(const MissionRewardItem& reward) const {
    using enum ItemEffectType;
    auto icon = Manage::Utility::GetItemIcon(reward.itemTID);
    if (!icon) return false;
    auto effect = ItemTBL::GetData(reward.itemTID)->itemEffectType;
    bool isMoney = effect == Gold || effect == Cash || effect == Mileage;
    UIUtil::SetImage(icon_Item, icon);
    UIUtil::SetText(text_Count, isMoney ? "{0:n0}" : "x{0:n0}", reward.itemCount);
    return true;
}

void RepeatMissionSlotUI::Apply(const RepeatMission::Item& mission, int slotOrder,
                                Action<const RepeatMission::Item&> onInteract) {
    missionBase = mission;
    interactMission = std::move(onInteract);
    SetActive(mission.missionTBLData && ApplyRewardUIs());
    if (!isActive()) return;
    object().name = Format("Mission{0}", mission.uiSlotNum);
    UIUtil::SetText(text_Title, mission.missionTBLData->titleID);
    UIUtil::SetText(text_Detail, mission.missionTBLData->detailID);
    ApplyBG(slotOrder);
    ApplyProgress();
    ApplyInteractionButton();
}

void RepeatMissionSlotUI::ApplyBG(int slotOrder) {
    UIUtil::SetActive(image_BG, slotOrder % 2 == 0);
    UIUtil::SetActive(image_MainBG, missionBase.role == MissionRole::Main);
    UIUtil::SetActive(image_Mask_Complete, missionBase.missionState() != MissionState::OnGoing);
}

void RepeatMissionSlotUI::ApplyProgress() {
    bool isOnGoing = missionBase.missionState() == MissionState::OnGoing;
    UIUtil::SetActive(group_taskNotice, isOnGoing);
    UIUtil::SetActive(text_completedTask, !isOnGoing);
    UIUtil::SetText(text_taskCount, Texts::repeatProgress, missionBase.taskCount, missionBase.maxTaskCount);
    UIUtil::SetText(text_Progress, Texts::percentDone, missionBase.progress());
    UIUtil::SetSlider(slider_Progress, float(missionBase.progress()) / 100);
}

void RepeatMissionSlotUI::ApplyInteractionButton() {
    auto state = missionBase.missionState();
    UIUtil::SetActive(button_Move, state == MissionState::OnGoing);
    UIUtil::SetButtonEnabled(button_Move, missionBase.missionTBLData->moveSceneNo > 0);
    UIUtil::SetActive(button_Receive, state != MissionState::OnGoing);
    UIUtil::SetButtonEnabled(button_Receive, state == MissionState::EligibleReward);
    UIUtil::SetButtonName(button_Receive,
                          state == MissionState::EligibleReward ? Texts::takeMissionReward : Texts::missionRewardTaken);
}

bool RepeatMissionSlotUI::ApplyRewardUIs() {
    auto rewards = MissionRepeatRewardTBL::Of(missionBase.missionTBLData->TID);
    for (size_t i = 0; i < rewardUIs.size(); ++i) {
        UIUtil::SetActive(rewardUIs[i].go_Reward, i < rewards.size());
        if (i < rewards.size() && !rewardUIs[i].Apply(rewards[i])) return false;
    }
    return true;
}

void RepeatMissionSlotUI::OnClickInteractionButton() {
    interactMission(missionBase);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
