/*
 * Sets up, steps and tears down the one running match through shared slots. Initialize fills them
 * from the match data, Loading works off the resource loader, and LoadMatch01 picks the play
 * module and takes up a resumed game. The frame and step calls reach the manager only when there
 * is one and nothing is loading. Destroy empties the slots, and Initialize uses it both to start
 * afresh and to clean up after an Error.
 */
#include "match/flow/Instance.h"

#include "engine/core/Chance.h"
#include "engine/tables/GameConfigTBL.h"
#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/loading/MatchTables.h"
#include "match/flow/loading/RescLoader.h"
#include "match/presentation/PlayerManager.h"
#include "match/presentation/sound/GameSound.h"
#include "match/rules/simulator/MatchSimulatorHighlight.h"
#include "match/rules/tables/AILevelTables.h"

namespace Match::Instance {
namespace {
bool IsRunning() { return gameMgr && !isLoading(); }

// The statistical game that decides what a match of highlights shows. Others have none.
Shared<MatchSimulator> SimulatorOfHighlights() {
    using enum PlayModuleType;
    if (dataMgr->moduleType != SingleHighlight && dataMgr->moduleType != NetHighlight) return {};
    auto simulator = MakeShared<MatchSimulatorHighlight>(*gameMgr);
    if (dataMgr->gameLoader && dataMgr->gameLoader->isContinue) simulator->ContinueHighlight();
    return simulator;
}

// A season match that is simulated or shown as highlights is kept as SeasonSimulation, a ladder
// match only when it is simulated. Where this gives nothing, OnLinkProtocol links no reports.
std::optional<GameKeeper::Kind> KindOfKeptMatch() {
    using enum GameKeeper::Kind;
    const PlayType played = gameMgr->playType();
    const bool isSimulation = played == PlayType::Simulation;
    switch (dataMgr->gameSubMode) {
        case GameSubMode::MyClub_Season:
            return isSimulation || played == PlayType::Highlight ? SeasonSimulation : Season;
        case GameSubMode::MyClub_Ladder: return isSimulation ? std::optional(VersusHighlight) : std::nullopt;
        case GameSubMode::Challenge_Ranker: return Challenge;
        default: return {};
    }
}
}  // namespace

void Initialize(Shared<DataManager> data, Shared<RescLoader> loader, bool isSimulator) {
    Destroy();
    CheckMatchTables(isSimulator);
    GameConfigTBL::level = AIPitcherPlayTBL::level = AIBatterPlayTBL::level = AIRunnerTBL::level =
        data->setInfo.gameLevel;
    // Data that brings a seed starts Chance from the same value again; without one a new seed is
    // drawn from the "match" stream.
    Chance::Seed(data->seed ? *data->seed : Random::Stream("match").Next());
    dataMgr = data;
    rescLoader = loader ? loader : Shared<RescLoader>(std::make_shared<RescLoader>());
    gameMgr = std::make_shared<GameManager>();
    matchProtocol = std::make_shared<MatchProtocol>(*gameMgr);
    // SimulatorOfHighlights reads dataMgr and gameMgr, so the slots are filled before this point.
    // An Error therefore has to empty them again before it reaches the caller, or isValid would
    // answer true for a half-built match.
    try {
        gameMgr->Initialize(*data, isSimulator);
        matchSimulator = isSimulator ? MakeShared<MatchSimulator>(*gameMgr) : SimulatorOfHighlights();
    } catch (const Error&) {
        Destroy();
        throw;
    }
}

void Loading() { rescLoader->Loading(); }
bool isLoading() { return rescLoader && !rescLoader->isDone; }

void LoadMatch01(dgOnGetModuleUI screens) {
    gameMgr->gameModuleUI->onGetModuleUI = std::move(screens);
    gameMgr->ChangeModule(dataMgr->moduleType, true);
    // A current type of Max after the change means that no playable module was found, and nothing
    // below may run then.
    if (gameMgr->curModuleType() == PlayModuleType::Max)
        throw Error("no match can be played in the module " + std::string(NameOf(dataMgr->moduleType)));
    gameInfo().mainClient = gameMgr->isLocalGame();
    if (dataMgr->gameLoader) TakeUpGame(*dataMgr->gameLoader, *gameMgr, false);
}

void Destroy() {
    matchSimulator = {};
    // The manager is torn down while data, loader and protocol are still in their slots, so what
    // it calls can still reach them.
    if (gameMgr) gameMgr->Destroy();
    gameMgr = {};
    matchProtocol = {};
    rescLoader = {};
    dataMgr = {};
    isPaused = false;
}

void Update() {
    if (IsRunning()) gameMgr->Update();
}

void LateUpdate() {
    if (IsRunning()) gameMgr->LateUpdate();
}

void FixedUpdate() {
    if (IsRunning()) gameMgr->FixedUpdate();
}

void OnLinkProtocol() {
    if (!gameMgr->gameKeeper) return;
    if (gameMgr->isReplayGame()) return GameKeeper::Clear();  // all of it has been reported
    if (const auto kind = KindOfKeptMatch()) GameKeeper::Link(*kind);
}

void OnBack() { gameMgr->isNetworkGame() ? gameInterface().OnGameExit() : gameInterface().OnGamePause(); }

GameInfo& gameInfo() { return *gameMgr->gameInfo; }
GameInterface& gameInterface() { return *gameMgr->gameInterface; }
Team& attackTeam() { return gameMgr->attackTeam(); }
Team& defenseTeam() { return gameMgr->defenseTeam(); }
Player* GetPlayer(E_PLAYER_POSITION position) { return gameMgr->playerMgr->GetPlayer(position); }

void PlaySound(EffectSoundType type) {
    if (gameMgr && gameMgr->gameSound) gameMgr->gameSound->PlaySound(type);
}
}  // namespace Match::Instance
