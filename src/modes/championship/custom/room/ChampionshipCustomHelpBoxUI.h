#pragma once
#include <array>

#include "ui/UIBase.h"

class Text;
class Toggle;

// The rules of the room that the player is in: what it is like, how a round counts down, and who wins.
class ChampionshipCustomHelpBoxUI : public UIBase {
public:
    static void Open();

    void OnBackKey() override { OnClickClose(); }

private:
    void Apply();
    void ApplyBaseRuleDesc();
    void ApplyGauge();
    void OnTabChange(bool isOn);
    void OnClickClose() { SetActive(false); }

    std::array<Ref<Toggle>, 3> toggle_Toggles;
    std::array<Ref<SceneObject>, 3> group_Pages;
    Ref<Text> text_BaseRuleDesc, text_RoundInterval;
    Ref<Text> text_MarkingStart, text_MarkingSinglePlayTime, text_MarkingShutdownTime, text_MarkingEnd;
    Ref<SceneObject> group_PossibleSinglePlayGraph;  // may have no length

    FIELDS(UIBase, toggle_Toggles, group_Pages, text_BaseRuleDesc, text_RoundInterval, text_MarkingStart,
           text_MarkingSinglePlayTime, text_MarkingShutdownTime, text_MarkingEnd, group_PossibleSinglePlayGraph)
    METHODS(OnTabChange, OnClickClose)
};
