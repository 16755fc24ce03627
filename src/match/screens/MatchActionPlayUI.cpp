#include "match/screens/MatchActionPlayUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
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
                                                          {StraightBBMessage, "StraightBBMessageUI"}};
    NewBases(+Max);
    for (auto [slot, name] : panels)
        if (auto panel = LoadUI(slot, name)) panel->SetActive(false);
    Match::Instance::gameInterface().OnActiveActionPlay.Add(Bind(this, [this](bool isOn) { SetActive(isOn); }));
}

void MatchActionPlayUI::OnEnter(State state) {
    SetActive(IsShownIn(state));
    if (isActive()) stateUIs.OnEnter(state);
}

bool MatchActionPlayUI::IsShownIn(State) const { return !Match::Instance::gameInfo().isShowSimulation; }
