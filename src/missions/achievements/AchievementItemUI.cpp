#include "missions/achievements/AchievementItemUI.h"

#include "facts/missions/AchievementTables.h"
#include "facts/missions/MissionManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/missions/Achievements.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Achievements.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"

COMPONENT(AchievementItemUI)

void AchievementItemUI::Apply(Achievement::Item& shown, Action<const LayoutRect&> onUnfolded) {
    using State = MissionItem::State;
    item = &shown;
    onUpdateScroll = std::move(onUnfolded);
    AchievementSubItemUI::Apply(shown);
    UIUtil::SetText(text_Step, "{0}", item->step);
    UIUtil::SetText(text_CountSlashMax, Texts::progressOfAchievement, item->currentCountClampMax(), item->maxCount);
    UIUtil::SetSlider(slider_Count, float(item->percentage()) / 100);

    auto state = item->state();
    UIUtil::SetActive(go_ActiveClear, state == State::Clear);
    UIUtil::SetActive(button_Reward, state == State::Clear);
    UIUtil::SetActive(button_Interaction, state != State::Clear);
    UIUtil::SetButtonEnabled(button_Interaction, state == State::Unlock);
    UIUtil::SetButtonName(button_Interaction,
                          state == State::CompleteLock ? Texts::achievementDone : Texts::goToAchievement);
    ShowSubUIs(false);
}

void AchievementItemUI::ShowSubUIs(bool show) {
    auto& steps = item->lstSubItem;
    UIUtil::SetActive(subItemUIParent, show);
    UIUtil::SetActive(go_Unfolded, show);
    UIUtil::SetActive(go_Folded, !show && !steps.empty());
    if (!show) return;
    while (subUIs.size() < steps.size())
        subUIs.push_back(MakeUIWithPrefab<AchievementSubItemUI>(subItemUIParent, subUIPrefab));
    for (size_t i = 0; i < subUIs.size(); ++i) {
        subUIs[i]->SetActive(i < steps.size());
        if (i < steps.size()) subUIs[i]->Apply(*steps[i]);
    }
}

void AchievementItemUI::OnClickExtend() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (item->lstSubItem.empty()) return;
    ShowSubUIs(!subItemUIParent->Active());
    if (subItemUIParent->Active()) onUpdateScroll(*rectTransform());
}

void AchievementItemUI::OnClickInteraction() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (item->state() == MissionItem::State::Unlock)
        AppMove::Action(item->moveSceneTID);
    else if (item->state() == MissionItem::State::Clear)
        OnReward();
}

void AchievementItemUI::OnReward() {
    if (Net::GProtocol::OnSend_R_MISSION_ACHIEVEMENT_REWARD({{{item->tblData->group, uint8_t(item->step)}}}).isOK())
        MissionManager::Inst().achievement.BeginClaim(*item);
}
