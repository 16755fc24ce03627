#include "match/flow/modules/BasePlayModule.h"

#include "engine/core/Chance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/offense/OffenseManager.h"
#include "facts/match/FlowTables.h"
#include "foundation/settings/GameSetting.h"
#include "match/flow/GameJumper.h"
#include "match/flow/StateTiming.h"
#include "match/flow/modules/MatchParts.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/replay/HLDefineTBL.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
bool IsOpening(GameStateType state) {
    return state >= GameStateType::MatchInfo && state <= GameStateType::HighlightHomePitcher;
}
bool IsCeremony(GameStateType state) { return state >= GameStateType::WinningDefense && state <= GameStateType::Draw; }
bool GoesOnWithCuts(GameStateType state) {
    return state == GameStateType::Control || state == GameStateType::Score || state == GameStateType::HomeRunDugout;
}
bool IsPlayBooked(GameStateType state) { return state == GameStateType::Score || state == GameStateType::TurnEnd; }
bool IsBallLive(GameStateType state) { return state >= GameStateType::ThrowStart && state <= GameStateType::Control; }
}  // namespace

void BasePlayModule::Initialize(GameManager& gm) {
    Module::Initialize(gm);
    gameCamera().ActiveGameCamera(true);
}

void BasePlayModule::OnEnter(GameStateType state) {
    const float timeScale = ChooseTimeScale(state);
    Clock::SetTimeScale(timeScale > 0 ? timeScale : 1);
    timer.SetActive(true);
    waitedTime = 0;
    if (!GoesOnWithCuts(state)) gameMgr->gameDirection->Clear();
    gameMgr->gameJumper->SetSkipDelayTime();
    // The fielders may still throw, but a ball that gets away now moves nobody up.
    if (IsPlayBooked(state)) Engine::Instance::OFFENSE_MANAGER().SetEnableRun(false);
    Enter(state);
}

void BasePlayModule::OnUpdate(GameStateType state) {
    if (!timer.active) return;
    timer.time += Clock::step;
    ReplayExporter::Inst().TimerUpdate(state);
    if (IsStalled(state)) {
        Log::Error(
            Format("the match of seed {0} stalled in {1}, in turn {2}", Chance::seed(), NameOf(state), Chance::turn()));
        MoveOn(AfterPlay());
    } else {
        Update(state);
    }
    ReplayExporter::Inst().TimerUpdate(state);
}

void BasePlayModule::Enter(GameStateType state) {
    using enum GameStateType;
    if (IsCeremony(state)) return OnEnterCeremony(state);
    switch (state) {
        case StartWait:
        case Wait: return OnEnterWait();
        case AirView: return OnEnterAirView();
        case StadiumInfo: return Direct(IngameDirectionType::DisplayView);
        case MatchInfo: return OnEnterMatchInfo();
        case DefenseLineupInfo: return Direct(IngameDirectionType::Lineup_Def);
        case PitcherAdmission: return OnEnterPitcherAdmission();
        case AttackLineupInfo: return OnEnterAttackLineupInfo();
        case MissionGamePlayInfo: return OnEnterMissionGamePlayInfo();
        case NetPlayWait: return OnEnterNetPlayWait();
        case HighlightAwayLineup: return OnEnterHighlightLineup(InningType::Bottom);
        case HighlightHomeLineup: return OnEnterHighlightLineup(InningType::Top);
        case HighlightAwayPitcher:
        case HighlightHomePitcher: return OnEnterHighlightPitcher();
        case BatterAdmission: return OnEnterBatterAdmission();
        case Ready2Hit: return OnEnterReady2Hit();
        case ThrowRelease: return OnEnterThrowRelease();
        case ThrowWait: return OnEnterThrowWait();
        case ThrowStart: return OnEnterThrowStart();
        case Throw: return OnEnterThrow();
        case Hit: return OnEnterHit();
        case ThrowEnd: return OnEnterThrowEnd();
        case ThrowWildPitch: return OnEnterThrowWildPitch();
        case NotOut: return OnEnterNotOut();
        case Hold: return OnEnterHold();
        case HomeRun: return OnEnterHomeRun();
        case HomeRunDugout: return ReplayCommand::GameState(state);
        case Score: return OnEnterScore();
        case TurnEnd: return OnEnterTurnEnd();
        case ChangeInning: return OnEnterChangeInning();
        case ChangeInningEnd: return OnEnterChangeInningEnd();
        case ChangePlayer: return OnEnterChangePlayer();
        case Pause: return OnEnterPause();
        case ChangeModule: return OnEnterChangeModule();
        case SimulatingIntro: return OnEnterSimulatingIntro();
        case SimulatingEnd: return OnEnterSimulatingEnd();
        case GameEnd: return OnEnterGameEnd();
        case GameExit: return OnEnterGameExit();
        case ReplayStart: return OnEnterReplayStart();
        case ReplayInning: return OnEnterReplayInning();
        case ReplaySkipEnd: return OnEnterReplaySkipEnd();
        default: return;
    }
}

void BasePlayModule::Update(GameStateType state) {
    using enum GameStateType;
    if (IsOpening(state)) return OnUpdateOpening(state);
    if (IsCeremony(state)) return OnUpdateCeremony(state);
    switch (state) {
        case BatterAdmission: return OnUpdateBatterAdmission();
        case Ready2Hit: return OnUpdateReady2Hit();
        case ThrowRelease: return OnUpdateThrowRelease();
        case ThrowWait: return OnUpdateThrowWait();
        case Throw: return OnUpdateThrow();
        case Hit: return OnUpdateHit();
        case ThrowEnd: return OnUpdateThrowEnd();
        case ThrowWildPitch: return gameInfo().outCount() < 3 ? void() : OnUpdateThrowEnd();  // nothing is left to play
        case Hold: return OnUpdateHold();
        case Control: return OnUpdateControl();
        case HomeRun: return OnUpdateHomeRun();
        case HomeRunDugout: return OnUpdateHomeRunDugout();
        case Score: return OnUpdateScore();
        case TurnEnd: return OnUpdateTurnEnd();
        case ChangeInning: return OnUpdateChangeInning();
        case ChangeInningEnd: return OnUpdateChangeInningEnd();
        case ChangePlayer: return OnUpdateChangePlayer();
        case Pause: return OnUpdatePause();
        case ChangeModule: return OnUpdateChangeModule();
        case SimulatingIntro: return OnUpdateSimulatingIntro();
        case SimulatingEnd: return OnUpdateSimulatingEnd();
        case GameEnd: return OnUpdateGameEnd();
        case ReplayInning: return OnUpdateReplayInning();
        default: return;
    }
}

void BasePlayModule::OnExit(GameStateType state) {
    using enum GameStateType;
    switch (state) {
        case DefenseLineupInfo: return AppSound::StopBGMSound(BGMSoundType::InGame_Start);
        case PitcherAdmission: return PlaceTieBreakers();
        case BatterAdmission:
            AppSound::StopBGMSound(BGMSoundType::InGame_Start);
            gameSound().StopSound(EffectSoundType::InGameStart, 0.5f);
            return;
        case Throw: return pitcher().ActivePitchPowerEffect(false);
        case Hit: return batter().ActiveHitPowerEffect(false);
        case TurnEnd:
            OnExitTurnEnd();
            hrDugoutDirection = false;
            return;
        case ChangeInning: return OnExitChangeInning();
        case ChangeInningEnd: return OnExitChangeInningEnd();
        case ChangePlayer: gameSound().StopSound(EffectSoundType::InGamePlayerChange); return gameAct().change.Clear();
        default: return;
    }
}

float BasePlayModule::ChooseTimeScale(GameStateType state) const {
    if (GameSetting::isInGameSpeed3X) return 3;
    if (GetModuleType() == PlayModuleType::SingleHighlightReplay)
        if (const float speed = HLDefineTBL::GetData(HLDefineType::REPLAY_SPEED); speed > 0) return speed;
    return CalcTimeScale(state);
}

float BasePlayModule::SpeedOf(GameSpeedType general, GameStateType state) {
    const bool isWaiting = state == GameStateType::Ready2Hit || state == GameStateType::ThrowWait;
    return GameSpeedTBL::GetData(GameSpeedType(+general + (isWaiting ? 0 : state == GameStateType::Throw ? 1 : 2)));
}

float BasePlayModule::GetPlayTime(GameStateType state) const {
    using enum GameStateType;
    switch (state) {
        case Wait: return 10;
        case MissionGamePlayInfo:
        case Hold: return 3;
        case ThrowWait:
        case ReplayInning: return 2;
        case TurnEnd: return gameInfo().hitResult() == HitResult::Homerun ? 0.2f : 1;  // its film is over
        case Hit: return 0.7f;
        case ThrowEnd: return GetThrowEndTime();
        case Control: return float(IngameCommonTBL::GetData(IngameCommonData::PlayTimeOver));
        case ReplayIntro: return HLDefineTBL::GetData(HLDefineType::REPLAY_INTRO_TIME);
        case HomeRun:
        case HomeRunDugout:
            return gameMgr->gameDirection->isOver() ? 0 : IngameDirectionInfoTBL::GetPlayTime(*TimingOf(state));
        default: {
            const auto timing = TimingOf(state);
            return timing ? IngameDirectionInfoTBL::GetPlayTime(*timing) : 0;
        }
    }
}

float BasePlayModule::GetThrowEndTime() const {
    using enum IngameDirectionInfo;
    constexpr auto timeOf = IngameDirectionInfoTBL::GetPlayTime;
    auto freePass = [&](IngameDirectionInfo info) {  // the run that it forces in is shown in its time
        const bool isLoaded = AIFunc::GetRunnerCount(Engine::RunnerCountType::normal) >= 3;
        return isLoaded ? std::max(0.1f, timeOf(info) - timeOf(DirectionScoreTime) - 1) : timeOf(info);
    };
    const GameInfo& game = gameInfo();
    switch (game.hitResult()) {
        case HitResult::StrikeOut:
            return timeOf(game.outCount() < 3 ? DirectionThrowEnd_StrikeOut : DirectionThrowEnd_Common);
        case HitResult::Balls:
            return freePass(game.isIBB ? DirectionThrowEnd_IntentionalBB : DirectionThrowEnd_BaseOnBall);
        case HitResult::HitByPitch: return freePass(DirectionThrowEnd_HitByPitch);
        default: return timeOf(DirectionThrowEnd_Common);
    }
}

// No play lasts a minute, unless a fielder holds the ball and waits for the user's word.
bool BasePlayModule::IsStalled(GameStateType state) {
    constexpr float longestPlay = 60;
    if (!IsBallLive(state) || gameMgr->isNetworkGame()) return false;
    const bool awaitsUser =
        defenseTeam().isControl() && !gameMgr->isAutoDefense() && Engine::Instance::DEFENSE_MANAGER().holder();
    waitedTime = awaitsUser ? 0 : waitedTime + Clock::step;
    return waitedTime > longestPlay;
}

void BasePlayModule::MoveOn(GameStateType next, bool force) {
    timer.SetActive(false);
    gameMgr->SetGameState(next, force);
}

GameInfo& BasePlayModule::gameInfo() const { return *gameMgr->gameInfo; }
GameAct& BasePlayModule::gameAct() const { return *gameMgr->gameAct; }
GameSound& BasePlayModule::gameSound() const { return *gameMgr->gameSound; }
GameCamera& BasePlayModule::gameCamera() const { return gameMgr->gameCamera(); }
GameInterface& BasePlayModule::gameInterface() const { return *gameMgr->gameInterface; }
PlayerManager& BasePlayModule::playerMgr() const { return *gameMgr->playerMgr; }
Engine::BallManager& BasePlayModule::ballMgr() { return Engine::Instance::BALL_MANAGER(); }
Team& BasePlayModule::attackTeam() const { return gameMgr->attackTeam(); }
Team& BasePlayModule::defenseTeam() const { return gameMgr->defenseTeam(); }
Player& BasePlayModule::pitcher() const { return *defenseTeam().pitcher(); }
Player& BasePlayModule::batter() const { return *attackTeam().curBatter(); }
// The stands are for whoever bats in a derby.
bool BasePlayModule::isHomeAtBat() const { return gameInfo().inningType() == InningType::Bottom || gameMgr->isDerby(); }

void BasePlayModule::Tell(OFFENSE_EVENT_TYPE event, int param) {
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(event, param);
}
void BasePlayModule::Tell(DEFENSE_EVENT_TYPE event) { Engine::Instance::EVENT_MANAGER().OnEvent_Defense(event); }
void BasePlayModule::Tell(JUDGE_EVENT_TYPE event, MBaseType base) {
    Engine::Instance::EVENT_MANAGER().OnEvent_Judgement(event, base);
}

void BasePlayModule::Direct(IngameDirectionType cut, E_PLAYER_POSITION about) {
    gameMgr->gameDirection->PlayDirection(cut, about);
}

void BasePlayModule::DirectByHand(const Player& player, IngameDirectionType left, IngameDirectionType right) {
    Direct(player.isLeftHand ? left : right);
}
}  // namespace Match
