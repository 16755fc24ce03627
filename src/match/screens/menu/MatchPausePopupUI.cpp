#include "match/screens/menu/MatchPausePopupUI.h"

#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "presentation/sound/AppSound.h"
#include "ui/app/AppMove.h"
#include "runtime/object/Reflect.h"

COMPONENT(MatchPausePopupUI)

void MatchPausePopupUI::OnEnter(State state) {
    if (Match::IsAnyOf(state, State::None, State::StartWait, State::Wait)) SetActive(false);
}

bool MatchPausePopupUI::Shuts() {
    Close();
    return true;
}

void MatchPausePopupUI::Close() {
    SetActive(false);
    Match::Instance::gameInterface().OnPause(false);
}

void MatchPausePopupUI::OnClickConfig() { AppMove::Open(UI::OptionBoxUI); }

void MatchPausePopupUI::OnClickExit() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Match::Instance::gameInterface().OnGameExit();
}
