#include "lobby/options/OptionGameOptionUI.h"

#include "foundation/settings/GameSetting.h"
#include "lobby/options/OptionBoxUI.h"
#include "match/flow/Instance.h"
#include "match/screens/pitching/MatchPitcherUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/UIString.h"
#include "ui/UIUtil.h"
#include "ui/frames/SelectButtonFrameUI.h"

COMPONENT(OptionGameOptionUI)

using enum GameSetting::PITCHER_BATTER_CONTROL_TYPE;

void OptionGameOptionUI::Init() {
    OptionPageUI::Init();
    frame_InGameUI->Init();
}

void OptionGameOptionUI::Refresh() {
    bool isNew = GameSetting::pitcherBatterControlType == New;
    frame_InGameUI->Apply(Texts::classicControls, Texts::newControls, isNew);
    group_InGameUI->interactable = !Match::Instance::isValid();  // not in the middle of a match
    SetInGameGraphics(isNew);
    if (Match::Instance::isValid()) UIUtil::SetText(label_InGameUIDesc, Texts::controlsWaitForLobby);
}

void OptionGameOptionUI::OnCatcherLeading(bool isOn) { PitchingScreen::onCatcherLeadOption(isOn); }

void OptionGameOptionUI::OnControl(bool isNew) {
    GameSetting::UpdateSetting(SettingType::PB_ControlType, isNew ? New : Classic);
    SetInGameGraphics(isNew);
}

void OptionGameOptionUI::SetInGameGraphics(bool isNew) {
    UIUtil::SetText(label_InGameUIDesc, isNew ? Texts::guessThenSwingByBall : Texts::aimThenTimeYourSwing);
    UIUtil::SetImage(sprite_InGameUIDesc, UIUtil::GetAtlas("Option"),
                     isNew ? "OPTION_DUMMY_IMG_002" : "OPTION_DUMMY_IMG_001");
}
