#pragma once
#include "missions/achievements/AchievementSubItemUI.h"
#include "runtime/object/Event.h"

class Button;
class Slider;

// A group of achievements at its current step. A touch unfolds the other steps.
class AchievementItemUI : public AchievementSubItemUI {
public:
    void Apply(Achievement::Item& shown, Action<const LayoutRect&> onUnfolded);

private:
    void ShowSubUIs(bool show);
    void OnClickExtend();
    void OnClickInteraction();
    void OnReward();

    Ref<Text> text_CountSlashMax, text_Step;
    Ref<Slider> slider_Count;
    Ref<Button> button_Interaction, button_Reward;  // the second stands in for the first while there is one to take
    Ref<SceneObject> go_ActiveClear, go_Folded, go_Unfolded, subItemUIParent, subUIPrefab;
    std::vector<Ref<AchievementSubItemUI>> subUIs;
    Achievement::Item* item = nullptr;
    Action<const LayoutRect&> onUpdateScroll;

    FIELDS(AchievementSubItemUI, text_CountSlashMax, text_Step, slider_Count, button_Interaction, button_Reward,
           go_ActiveClear, go_Folded, go_Unfolded, subItemUIParent, subUIPrefab)
    METHODS(OnClickExtend, OnClickInteraction)
};
