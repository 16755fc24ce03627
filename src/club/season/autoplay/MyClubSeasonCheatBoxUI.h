#pragma once
#include "ui/UIBase.h"

class InputField;
class Toggle;

// For developers: how the auto tool plays while it is testing. Only the gallery shows it.
class MyClubSeasonCheatBoxUI : public UIBase {
public:
    void Apply();
    void OnBackKey() override { SetActive(false); }

private:
    void OnChangeTest();
    void OnChangeHighlight();
    void OnChangeQuick();
    void OnChangeSkipResult();
    void OnChangeAutoCount();
    void OnChangeRewardViewTime();
    void OnChangeExpBoxViewTime();
    void OnClickClose() { SetActive(false); }

    Ref<Toggle> toggle_IsTest, toggle_IsHighlight, toggle_IsQuick, toggle_SkipResult;
    Ref<InputField> input_AutoCount, input_RewardViewTime, input_ExpBoxViewTime;

    FIELDS(UIBase, toggle_IsTest, toggle_IsHighlight, toggle_IsQuick, toggle_SkipResult, input_AutoCount,
           input_RewardViewTime, input_ExpBoxViewTime)
    METHODS(OnChangeTest, OnChangeHighlight, OnChangeQuick, OnChangeSkipResult, OnChangeAutoCount,
            OnChangeRewardViewTime, OnChangeExpBoxViewTime, OnClickClose)
};
