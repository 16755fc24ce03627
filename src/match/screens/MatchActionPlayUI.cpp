#include "match/screens/MatchActionPlayUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/menu/GameMenuUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(MatchActionPlayUI)

void MatchActionPlayUI::Init() {
    using enum MatchUI;
    constexpr std::pair<MatchUI, const char*> panels[] = {{_menu, "GameMenuUI"},
                                                          {_board, "GameBoardUI"},
                                                          {GetScore, "GameScoreUI"},
                                                          {PitcherAdmission, "GamePitcherAdmissionUI"},
                                                          {BatterAdmission, "GameBatterAdmissionUI"},
                                                          {MissionInfo, "MissionGamePlayListUI"},
                                                          {InningChange, "GameInningChangeUI"},
                                                          {_playerInfo, "PlayerInfoUI"},
                                                          {HitResult, "MatchHitResultUI"},
                                                          {Timer, "NetMatchTimerUI"},
                                                          {Message, "MatchMessageUI"},
                                                          {PausePopup, "MatchPausePopupUI"},
                                                          {PlayerChange, "GamePlayerChangeUI"},
                                                          {PitcherChange, "GamePitcherChangeUI"},
                                                          {RunnerChange, "GameRunnerChangeUI"},
                                                          {Alarm, "GameAlarmUI"},
                                                          {HoldMessage, "HoldMessageUI"},
                                                          {StraightBBMessage, "StraightBBMessageUI"},
                                                          {SwingCall, "SwingCallUI"},
                                                          {Hint, "MatchHintUI"}};
    NewBases(+Max);
    for (auto [slot, name] : panels) {
        const auto panel = LoadUI(slot, name);
        if (panel) panel->SetActive(false);
        if (slot == _menu) menuUI = dynamic_cast<GameMenuUI*>(panel.get());
        if (slot == PausePopup) pausePopupUI = panel;
    }
    menuUI->onTime = Bind(this, &MatchActionPlayUI::OnTime);
    menuUI->onPlayerChange = Bind(this, [] { Match::Instance::gameInterface().OnChangePlayer(); });
    Match::Instance::gameInterface().OnGamePause.Add(Bind(this, &MatchActionPlayUI::OnTime));
    Match::Instance::gameInterface().OnActiveActionPlay.Add(Bind(this, [this](bool isOn) { SetActive(isOn); }));
}

void MatchActionPlayUI::OnEnter(State state) {
    SetActive(IsShownIn(state));
    if (isActive()) stateUIs.OnEnter(state);
}

bool MatchActionPlayUI::IsShownIn(State) const { return !Match::Instance::gameInfo().isShowSimulation; }

// A duel goes on behind the popup.
void MatchActionPlayUI::OnTime() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    if (match.curModuleType() == Match::PlayModuleType::SingleHighlightReplay) return;
    if (match.isTutorialGame() && onTutorialPause) {
        if (match.GetGameState() != State::Ready2Hit) return;
        onTutorialPause();
    } else {
        pausePopupUI->SetActive(true);
    }
    if (!match.isNetworkGame()) Match::Instance::gameInterface().OnPause(true);
}
