#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class DiamondGaugeUI;
class Text;

// How many of all achievements an account has completed.
class UserSimpleRecordAchievementPageUI : public UserSimpleRecordPageUI {
public:
    void Apply() override;

private:
    Ref<Text> text_TotalValue, text_CurrValue;
    Ref<DiamondGaugeUI> gaugeUI;

    FIELDS(UserSimpleRecordPageUI, text_TotalValue, text_CurrValue, gaugeUI)
};
