#include "club/season/autoplay/MyClubSeasonCheatBoxUI.h"

#include "club/season/autoplay/MyClubSeasonAutoTool.h"
#include "runtime/base/Number.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonCheatBoxUI)
POPUP(MyClubSeasonCheatBoxUI, 114, Popup::Page, 920, UIResc("Season", "MyClubSeasonCheatBoxUI"))

namespace {
MyClub::Auto::Config& TestConfig() { return MyClubSeasonAutoTool::Active().autoConfig; }

// An empty field stands for 1, and what is no whole number changes nothing.
template <class Number>
void TakeNumber(const InputField& field, Number& value) {
    if (auto number = field.GetText().empty() ? 1 : ToInt(field.GetText())) value = Number(*number);
}
}  // namespace

void MyClubSeasonCheatBoxUI::Apply() {
    const MyClub::Auto::Config config = TestConfig();
    toggle_IsTest->SetOn(MyClubSeasonAutoTool::Active().isTesting);
    toggle_IsHighlight->SetOn(config.playType == Match::PlayType::Simulation);
    toggle_IsQuick->SetOn(config.playType == Match::PlayType::Quick);
    toggle_SkipResult->SetOn(config.isNextRound);
    UIUtil::SetText(input_AutoCount, ToText(config.maxPlayCount));
    UIUtil::SetText(input_RewardViewTime, ToText(config.resultViewTime));
    UIUtil::SetText(input_ExpBoxViewTime, ToText(config.expBoxViewTime));
}

void MyClubSeasonCheatBoxUI::OnChangeTest() { MyClubSeasonAutoTool::Active().isTesting = toggle_IsTest->isOn(); }

void MyClubSeasonCheatBoxUI::OnChangeHighlight() {
    if (toggle_IsHighlight->isOn()) TestConfig().playType = Match::PlayType::Simulation;
}

void MyClubSeasonCheatBoxUI::OnChangeQuick() {
    if (toggle_IsQuick->isOn()) TestConfig().playType = Match::PlayType::Quick;
}

void MyClubSeasonCheatBoxUI::OnChangeSkipResult() { TestConfig().isNextRound = toggle_SkipResult->isOn(); }
void MyClubSeasonCheatBoxUI::OnChangeAutoCount() { TakeNumber(*input_AutoCount, TestConfig().maxPlayCount); }
void MyClubSeasonCheatBoxUI::OnChangeRewardViewTime() {
    TakeNumber(*input_RewardViewTime, TestConfig().resultViewTime);
}
void MyClubSeasonCheatBoxUI::OnChangeExpBoxViewTime() {
    TakeNumber(*input_ExpBoxViewTime, TestConfig().expBoxViewTime);
}
