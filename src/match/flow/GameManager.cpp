#include "match/flow/GameManager.h"

#include "engine/ball/BallManager.h"
#include "engine/core/EventManager.h"
#include "engine/offense/AIFunc.h"
#include "facts/match/DataManager.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameJumper.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameModule.h"
#include "match/flow/GameState.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/loading/RescCaching.h"
#include "match/flow/rulings/ActState.h"
#include "match/flow/rulings/GameAction.h"
#include "match/missions/GameMission.h"
#include "match/presentation/PlayerManager.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/sound/GameSound.h"
#include "match/records/GameRecorder.h"
#include "match/replay/ReplayManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/stadium/StadiumManager.h"
#include "presentation/graphics/Graphics.h"

namespace Match {
namespace {
Engine::EventManager& FieldEvents() { return Engine::Instance::EVENT_MANAGER(); }

void RefreshAll(std::span<Player* const> players, Row<CorrectionScoreBallanceData> help) {
    for (Player* player : players)
        if (player) player->playerAttribute->RefreshAttributes(help);
}
}  // namespace

void GameManager::Initialize(DataManager& data, bool isSimulator) {
    Engine::Instance::Initialize();
    MatchUtility::CalcStrikeZone();
    if (const auto& replays = DataCenter::Inst::replayMgr) replays->Reset();
    gameInfo = std::make_shared<GameInfo>();
    gameInfo->Reset(data.setInfo);
    gameState = std::make_shared<GameState>(*this);
    gameModule = std::make_shared<GameModule>(*this);
    gameInterface = std::make_shared<GameInterface>(*this);
    gameSituation = std::make_shared<GameSituation>();
    sendSituation = std::make_shared<GameSituation>();

    awayTeam = std::make_shared<Team>(*this);
    homeTeam = std::make_shared<Team>(*this);
    awayTeam->Initialize(data.teamMgr.awayTeam());
    homeTeam->Initialize(data.teamMgr.homeTeam());
    gameAct = std::make_shared<GameAct>(*this);
    if (!isSimulator) CreatePresentation();
    playerMgr = std::make_shared<PlayerManager>(*this);
    playerMgr->Initialize(isSimulator);
    gameRecorder = std::make_shared<GameRecorder>(*this);
    if (GameKeeper::Keeps(data)) gameKeeper = std::make_shared<GameKeeper>(*this);
    gameMission = std::make_shared<GameMission>();
    const bool hasMissions = myTeam().isMyTeam() && !data.hrDerby;  // the games of others have none either
    gameMission->Init(hasMissions ? data.gameSubMode : GameSubMode::None);
    WireEngine(data);
}

void GameManager::CreatePresentation() {
    gameModuleUI = std::make_shared<GameModuleUI>();
    gameForce = std::make_shared<GameForceSystem>();
    gameSound = std::make_shared<GameSound>();
    gameSound->Initialize();
    gameCamera().Initialize();
    userPlayPattern = std::make_shared<UserPlayPattern>();
    gameDirection = std::make_shared<GameDirection>();
    gameJumper = std::make_shared<GameJumper>(*this);
    stadiumMgr = std::make_shared<StadiumManager>();
    gameSound->onStandsRise = [park = stadiumMgr](float share) { park->Cheer(share); };
    RescCaching::Initialize(*this);
}

void GameManager::WireEngine(const DataManager& data) {
    gameAction = std::make_shared<GameAction>(*this);
    soundRelay = std::make_shared<SoundPlay_FromMechanism>(*this);
    auto& callbacks = Engine::Instance::CALLBACK_MANAGER();
    callbacks.SetAction(*gameAction);
    callbacks.SetSoundPlayAction(*soundRelay);
    callbacks.SetSender(*Instance::matchProtocol);
    Engine::Instance::BALL_MANAGER().SetReportCallBack(ActState::OnBallReport);

    auto& field = Engine::Instance::INFO_CONTAINER();
    field.stadiumTID = data.setInfo.stadiumTID;
    field.isHomeDugOut1B = MatchUtility::IsHomeDugOut1B(field.stadiumTID);
}

// Also for a match whose making broke off.
void GameManager::Destroy() {
    if (gameModule) gameModule->Destroy();
    if (gameKeeper) GameKeeper::Clear();
    if (gameSound) {
        gameSound->Destroy();
        gameCamera().Destroy();
        RescCaching::Destroy();
        Clock::SetTimeScale(1);
    }
    gameModuleUI = {};
    gameRecorder = {};
    if (playerMgr) playerMgr->Destroy();
    Engine::Instance::Destroy();
}

void GameManager::Update() {
    if (pause()) return;
    Engine::Instance::BALL_MANAGER().FrameStep();
    gameState->Update();
    gameDirection->Update();
    gameSound->Update();
    gameJumper->Update();
}

void GameManager::LateUpdate() {
    awayTeam->LateUpdate();
    homeTeam->LateUpdate();
}

void GameManager::FixedUpdate() {
    if (pause()) return;
    if (FromPitcherThrowTimer.active) FromPitcherThrowTimer.time += Clock::step;
    Engine::Instance::BALL_MANAGER().FixedStep(Clock::step);
    gameState->FixedUpdate();
    gameCamera().FixedUpdate();
    FieldEvents().OnEvent_Defense(DEFENSE_EVENT_TYPE::FixedStep);
    FieldEvents().OnEvent_Judgement(JUDGE_EVENT_TYPE::FixedStep);
    FieldEvents().OnEvent_Offense(OFFENSE_EVENT_TYPE::FixedStep);
    Engine::Instance::UpdateActor();
    if (auto cast = FieldCast::Current()) cast->Step();
}

void GameManager::SetGameState(GameStateType state, bool force, bool fromGameEndDirection) {
    using enum GameStateType;
    if (GetGameState() == ChangeInning && state != ChangeInningEnd) gameState->SetState(ChangeInningEnd, true);
    const bool hasNoHistory = gameMode() == GameMode::QuickMatch || gameMode() == GameMode::Championship;
    if (state == PreviousInfo && hasNoHistory) state = DefenseLineupInfo;
    if (state == Ready2Hit || state == ThrowStart) FieldEvents().OnEvent_Offense(OFFENSE_EVENT_TYPE::BatterWait);
    if (state == GameEnd && !fromGameEndDirection) {
        state = ResolveGameEnd();
        // Who celebrates a home run goes on.
        if (state != GameEnd) FieldEvents().OnEvent_Offense(OFFENSE_EVENT_TYPE::Reset);
    }
    gameState->SetState(state, force);
    if (gameJumper) gameJumper->isSkip = false;
}

// The ceremony that fits the last play. A walk-off home run has had its own, and nobody runs out for a match that was
// given up.
GameStateType GameManager::ResolveGameEnd() const {
    using enum GameStateType;
    if (homeTeam->hasForfeited || awayTeam->hasForfeited) return GameEnd;
    const int lead = gameInfo->defenseLead();
    if (lead >= 0) return lead == 0 ? Draw : WinningDefense;
    const bool isWalkOff = gameInfo->inning() >= 9 && gameInfo->inningType() == InningType::Bottom;
    if (!isWalkOff || gameInfo->hitResult() == HitResult::Homerun) return GameEnd;
    return Engine::Instance::INFO_CONTAINER().StealOrHoldOrWildPitch ? GoodBye_BaseRunning : GoodBye_Hit;
}

bool GameManager::BookIfDecided() {
    using enum GameStateType;
    auto isCelebrated = [this] {
        return IsAnyOf(GetGameState(), WinningDefense, GoodBye_Hit, GoodBye_BaseRunning, Draw);
    };
    auto isBooked = [this] { return isReplayGame() || IsAnyOf(GetGameState(), GameEnd, GameExit, SimulatingEnd); };
    const bool wasPaused = std::exchange(Instance::isPaused, false);
    while (isLocalGame() && gameModule->isDecided() && !isBooked() && !isCelebrated()) FixedUpdate();
    Instance::isPaused = wasPaused;
    if (isCelebrated()) SetGameState(GameEnd, true, true);
    return isBooked();
}

GameStateType GameManager::GetGameState() const { return gameState->state; }
GameStateType GameManager::GetNextGameState() const { return gameState->nextState; }

void GameManager::ChangeModule(PlayModuleType type, bool force) {
    const GameStateType state = GetGameState();
    gameModule->Change(type, force, state);
    gameModuleUI->Change(type, force, state);
}

void GameManager::ChangeInning(InningType type, bool isSimulator, bool force) {
    constexpr float usualTime = -1;
    awayTeam->isPitcherChange = homeTeam->isPitcherChange = false;
    const int halvesPlayed = 2 * (gameInfo->inning() - 1) + (type == InningType::Bottom);
    if (!isSimulator && stadiumMgr->stadiumObject) Graphics::Change(halvesPlayed, usualTime, force);
}

void GameManager::OnReset() {
    FromPitcherThrowTimer.SetActive(false);
    FieldEvents().OnEvent_Defense(DEFENSE_EVENT_TYPE::Reset);
    FieldEvents().OnEvent_Offense(OFFENSE_EVENT_TYPE::Reset);
    FieldEvents().OnEvent_Judgement(JUDGE_EVENT_TYPE::Reset);
    Engine::Instance::BALL_MANAGER().Reset();
    gameAct->shift.OnDefenseFormation();
}

void GameManager::ResetForReplay(DataManager& data) {
    awayTeam->ReLocatePositions(*data.teamMgr.awayTeam());
    homeTeam->ReLocatePositions(*data.teamMgr.homeTeam());
}

void GameManager::RefreshPlayerStatus() {
    using Help = CorrectionScoreBallanceTBL;
    const int lead = gameInfo->isCorrectionScore ? -gameInfo->defenseLead() : 0;
    auto helpFor = [&](const Team& team, Help::Type who) {
        return lead > 0 && team.isAI() ? Help::GetData(lead, who) : nullptr;
    };
    RefreshAll(attackTeam().batters, helpFor(attackTeam(), Help::Type::Batter));
    RefreshAll(attackTeam().pitchers, nullptr);
    RefreshAll(defenseTeam().batters, helpFor(defenseTeam(), Help::Type::Defender));
    RefreshAll(defenseTeam().pitchers, helpFor(defenseTeam(), Help::Type::Pitcher));
}

void GameManager::RefreshPlayerRecord() {
    for (const Team* team : {&attackTeam(), &defenseTeam()})
        for (const auto& player : team->players)
            if (player->recorder) player->recorder->RefreshTotalRecord();
}

void GameManager::TellWhoDecides() const {
    const Team &defense = defenseTeam(), &attack = attackTeam();
    FieldEvents().OnSetup_ControlType({defense.isControl(), defense.isAI(), isAutoDefense()},
                                      {attack.isControl(), attack.isAI(), isAutoRunning()});
}

void GameManager::PlayVibrate() const {
    if (!isSimulationGame()) GameSetting::PlayVibrate();
}

Team& GameManager::attackTeam() const { return gameInfo->inningType() == InningType::Bottom ? *homeTeam : *awayTeam; }
Team& GameManager::defenseTeam() const { return gameInfo->inningType() == InningType::Bottom ? *awayTeam : *homeTeam; }
Team& GameManager::myTeam() const { return homeTeam->isMyTeam() ? *homeTeam : *awayTeam; }
Team& GameManager::opTeam() const { return homeTeam->isMyTeam() ? *awayTeam : *homeTeam; }
int GameManager::myLead() const {
    return &myTeam() == &defenseTeam() ? gameInfo->defenseLead() : -gameInfo->defenseLead();
}

PlayModuleType GameManager::curModuleType() const {
    return gameModule ? gameModule->moduleType() : PlayModuleType::Max;
}

PlayType GameManager::playType() const {
    if (isViewGame()) return PlayType::View;
    if (isSimulationGame()) return PlayType::Simulation;
    return IsModule(PlayModuleType::SingleHighlight) || isReplayGame() ? PlayType::Highlight : PlayType::Play;
}

bool GameManager::isManualGame() const {
    return IsModule(PlayModuleType::SinglePlay, PlayModuleType::NetPlay) || isTutorialGame() || isDerby();
}

bool GameManager::isHighlightGame() const {
    return IsModule(PlayModuleType::SingleHighlight, PlayModuleType::NetHighlight) || isReplayGame() ||
           isSimulationGame();
}

bool GameManager::isAutoDefense() const { return isLocalGame() && GameSetting::IsPlayOptionAutoDefense; }
bool GameManager::isAutoRunning() const { return isLocalGame() && GameSetting::IsPlayOptionAutoRunning; }
bool GameManager::pause() const { return Instance::isPaused && isLocalGame(); }
GameSituation& GameManager::newSituations() const { return isNetworkGame() ? *sendSituation : *gameSituation; }
GameMode GameManager::gameMode() const { return Instance::dataMgr->gameMode; }
GameSubMode GameManager::gameSubMode() const { return Instance::dataMgr->gameSubMode; }
GameCamera& GameManager::gameCamera() const { return GameCamera::Inst(); }
}  // namespace Match
