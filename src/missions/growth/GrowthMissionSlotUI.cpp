#include "missions/growth/GrowthMissionSlotUI.h"

#include "facts/missions/MissionTables.h"
#include "missions/growth/GrowthRewardUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/GrowthMissions.h"
#include "ui/UIUtil.h"

COMPONENT(GrowthMissionSlotUI)

using Mission::Growth::GrowthState;

void GrowthMissionSlotUI::Apply(const GrowthBase& mission, bool isLastMission) {
    using namespace Mission::Growth::Utility;
    data = mission;
    object().name = Format("Step{0}", data.mission->orderBy);
    UIUtil::SetText(label_Name, "{0}\n{1}", GetGrowthNoString(*data.mission), GetGrowthNameString(*data.mission));
    SetState();
    uiReward->Apply(data.reward());
    SetButtonDesc();
    UIUtil::SetActive(sprite_Next, !isLastMission);
}

void GrowthMissionSlotUI::Adjust(int selectedTID) { UIUtil::SetActive(go_Bg_Line, data.mission->tID == selectedTID); }

void GrowthMissionSlotUI::SetState() {
    auto atlas = UIUtil::GetAtlas("Mission");
    bool waits = data.state == GrowthState::Reward;
    UIUtil::SetImage(sprite_Bg_Reward, atlas, waits ? "MQ_IMG_003" : "MQ_IMG_004");
    UIUtil::SetImage(sprite_Light, atlas, waits ? "MQ_LIGHT_002" : "MQ_LIGHT_001");
    UIUtil::SetActive(sprite_Block, data.state == GrowthState::Lock);
    UIUtil::SetActive(sprite_ExpReward, waits);
    UIUtil::SetActive(go_Complete, data.state == GrowthState::Complete);
    UIUtil::SetButtonEnabled(button_Action, data.isCurrent());
}

void GrowthMissionSlotUI::SetButtonDesc() {
    switch (data.state) {
        case GrowthState::Lock: return UIUtil::SetText(label_ButtonDesc, Texts::growthMissionLocked);
        case GrowthState::Doing:
            return UIUtil::SetText(label_ButtonDesc, Texts::goToGrowthMission, data.count, data.mission->count);
        case GrowthState::Reward: return UIUtil::SetText(label_ButtonDesc, Texts::takeGrowthReward);
        case GrowthState::Complete: return UIUtil::SetText(label_ButtonDesc, Texts::growthMissionDone);
    }
}

void GrowthMissionSlotUI::OnClickSlot() {
    onClickSlot(data);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void GrowthMissionSlotUI::OnClickAction() {
    onClickAction(data);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
