/*
 * Moves the match from one state to the next. A request waits in nextState until FixedUpdate has
 * updated the module, unless it is forced and goes through at once. The change leaves the old
 * state and then enters the new one, each time the module before its screens.
 */
#include "match/flow/GameState.h"

#include "foundation/diagnostics/TavoLog.h"
#include "match/flow/GameManager.h"
#include "match/flow/GameModule.h"
#include "match/screens/GameModuleUI.h"

namespace Match {
void GameState::SetState(GameStateType requested, bool force) {
    if (nextState != GameStateType::None)
        Tavo::Log::GameLogWarning("[GameState]", "Already Change GameState : {0}", NameOf(nextState));
    nextState = requested;
    if (force) OnNextState();
}

void GameState::Update() { gameMgr.gameModuleUI->Update(state); }

void GameState::FixedUpdate() {
    gameMgr.gameModule->Update(state);
    OnNextState();
}

void GameState::OnNextState() {
    if (nextState == GameStateType::None) return;
    if (nextState == state)
        Tavo::Log::GameLogWarning("[GameState]", "Same GameState : {0}", NameOf(state));
    else
        Leave();

    // What was asked for while the old state was left is what comes.
    state = std::exchange(nextState, GameStateType::None);
    // nextState is already None here, so a request made from within Enter is kept for a later
    // step, or goes through at once if it is forced.
    gameMgr.gameModule->Enter(state);
    if (gameMgr.gameModuleUI) gameMgr.gameModuleUI->Enter(state);
}

void GameState::Leave() {
    GameModule& module = *gameMgr.gameModule;
    GameModuleUI* screens = gameMgr.gameModuleUI.get();
    module.Exit(state);
    if (screens) screens->Exit(state);

    if (nextState == GameStateType::ChangeInning) module.OnChangeInning();
    if (state != GameStateType::TurnEnd && state != GameStateType::ChangeModule) return;
    module.OnChange();
    if (screens) screens->Change(module.moduleType(), true, nextState);
}
}  // namespace Match
