// What the user does between plays: substitutions, the way of playing, the camera and the pause.
#include "engine/core/GameGlobal.h"
#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/GameModule.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/sound/GameSound.h"
#include "match/rules/GameAct.h"
#include "match/rules/simulator/MatchSimulatorHighlight.h"
#include "runtime/base/Clock.h"

namespace Match {
void GameInterface::SendPause(bool isPause, bool isDecrease) {
    Instance::matchProtocol->OnSend_N_MATCH_PAUSE(isPause, gameMgr.myTeam().fieldType() == FieldType::Away, isDecrease);
}

void GameInterface::OnChangePlayer() {
    if (gameMgr.isNetworkGame()) {
        Instance::isPaused = true;
        return SendPause(true, true);
    }
    gameMgr.gameInfo->isMyPause = true;
    OnPause(true);
    gameMgr.SetGameState(GameStateType::Pause, true);
}

// Where a server keeps the match, it is its answer that makes the change.
void GameInterface::OnChangePlayerComplete(std::span<const ChangeData> changes) {
    Team& team = gameMgr.myTeam();
    if (gameMgr.isNetworkGame())
        return Instance::matchProtocol->OnSend_N_MATCH_PLAYER_CHANGE(team.fieldType() == FieldType::Away, changes);
    if (gameMgr.gameKeeper) {
        GameKeeper::OnSend_INGAME_PLAYER_CHANGE(team.fieldType(), changes);
        return;
    }
    gameMgr.gameInfo->isMyPause = false;
    Change& desk = gameMgr.gameAct->change;
    desk.ChangePlayer(team, changes, desk.CardsOnBase());
    OnPause(false);
    gameMgr.SetGameState(GameStateType::ChangePlayer, true);
}

void GameInterface::OnChangePlayerCancel() {
    if (gameMgr.isNetworkGame()) return SendPause(false, false);
    OnPause(false);
    gameMgr.gameInfo->isMyPause = false;
    gameMgr.gameAct->change.manager.Clear();  // else the next batter would wait for what was left on it
    gameMgr.SetGameState(GameStateType::Ready2Hit);
}

void GameInterface::OnChangePlayerMeToo() { SendPause(true, false); }

void GameInterface::ChangeModule(PlayModuleType type, bool atOnceIfReady) {
    gameMgr.ChangeModule(type, atOnceIfReady && gameMgr.GetGameState() == GameStateType::Ready2Hit);
}

void GameInterface::OnCancelModuleChange() {
    GameModule& modules = *gameMgr.gameModule;
    modules.nextModuleType = modules.nextInningModuleType = modules.moduleType();
}

void GameInterface::OnViewMode() {
    using enum PlayModuleType;
    const PlayModuleType now = gameMgr.curModuleType();
    if (now == SinglePlay || now == SingleSimulation) ChangeModule(SingleView, true);
    if (now == SingleView || now == NetView) OnCancelModuleChange();
    if (now == NetPlay) ChangeModule(NetView);
}

void GameInterface::OnManualMode() {
    using enum PlayModuleType;
    if (isPenalty) return;
    const PlayModuleType now = gameMgr.curModuleType();
    if (now == SingleView || now == SingleHighlight || now == SingleSimulation) ChangeModule(SinglePlay);
    if (now == SinglePlay || now == NetPlay) OnCancelModuleChange();
    if (now == NetView || now == NetHighlight) ChangeModule(NetPlay);
}

// From the next half inning on, which is then played on the field from its first batter.
void GameInterface::OnHighlightMode() {
    using enum PlayModuleType;
    const PlayModuleType now = gameMgr.curModuleType();
    if (now == SingleHighlight || now == NetHighlight) return OnCancelModuleChange();
    if (now != SinglePlay && now != SingleView && now != NetPlay) return;
    auto simulator = MakeShared<MatchSimulatorHighlight>(gameMgr);  // an earlier one may still hold another half
    simulator->ContinueHighlight();
    Instance::matchSimulator = simulator;
    gameMgr.gameModule->nextInningModuleType = now == NetPlay ? NetHighlight : SingleHighlight;
}

void GameInterface::OnSimulationMode() {
    using enum PlayModuleType;
    const PlayModuleType now = gameMgr.curModuleType();
    if (now == SinglePlay || now == SingleView) ChangeModule(SingleSimulation, true);
}

// The halves that he doesn't play go by by themselves, and after them he plays on as before.
void GameInterface::OnSimulationModuleChange() {
    const PlayStyle style = gameMgr.gameInfo->playStyle;
    if (style == PlayStyle::All) return;
    const Team& played = style == PlayStyle::Attack ? gameMgr.attackTeam() : gameMgr.defenseTeam();
    GameModule& modules = *gameMgr.gameModule;
    if (&played == &gameMgr.myTeam()) return ChangeModule(modules.previousModuleType);
    modules.previousModuleType = modules.moduleType();
    ChangeModule(PlayModuleType::SingleSimulation);
}

void GameInterface::OnViewCamChange() {
    GameCamera& camera = gameMgr.gameCamera();
    if (gameMgr.isViewGame()) return camera.NextViewCamera();
    if (gameMgr.isSimulationGame()) return camera.NextSimulationCamera();
    if (gameMgr.attackTeam().isMyTeam())
        camera.NextBatterCamera(gameMgr.attackTeam().curBatter()->isLeftHand);
    else
        camera.NextPitcherCamera(gameMgr.defenseTeam().pitcher()->isLeftHand);
    OnResizeStrikeZone();
}

void GameInterface::OnAdjustOption() {
    OnAdjustOptionUI();
    if (gameMgr.GetGameState() == GameStateType::Ready2Hit) gameMgr.gameAct->pitching.CatcherLead();
}

void GameInterface::OnPause(bool isPause) {
    if (!gameMgr.isNetworkGame()) Instance::isPaused = isPause;
    if (isPause) {
        if (gameMgr.gameSound) gameMgr.gameSound->Pause();
        Engine::Instance::Pause();
    } else {
        Clock::SetTimeScale(GameGlobal::timeScale);
        if (gameMgr.gameSound) gameMgr.gameSound->UnPause();
        Engine::Instance::UnPause();
    }
}
}  // namespace Match
