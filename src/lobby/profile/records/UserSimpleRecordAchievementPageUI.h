#pragma once
#include "lobby/profile/records/UserSimpleRecordPageUI.h"

class DiamondGaugeUI;
class Text;

// How many of all achievements an account has completed.
class UserSimpleRecordAchievementPageUI : public UserSimpleRecordPageUI {
public:
    void Apply(const UserInfoBoxUI::SetInfo& info) override { Apply(info.account); }
    void Apply(const DashBoardManager::Account& account);

private:
    Ref<Text> text_TotalValue, text_CurrValue;
    Ref<DiamondGaugeUI> gaugeUI;

    FIELDS(UserSimpleRecordPageUI, text_TotalValue, text_CurrValue, gaugeUI)
};
