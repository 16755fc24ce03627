#include "match/flow/modules/SingleHighlightModule.h"

#include "engine/actors/Actor.h"
#include "facts/match/FlowTables.h"
#include "match/flow/GameModule.h"
#include "match/flow/modules/ForcedAtBat.h"
#include "match/flow/modules/MatchParts.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/simulator/MatchSimulatorHighlight.h"

namespace Match {
PLAY_MODULE(SingleHighlight)

namespace {
constexpr int mostHalvesAhead = 1000;
}  // namespace

void SingleHighlightModule::Initialize(GameManager& gm) {
    Module::Initialize(gm);
    HandOverToComputer();
    if (gm.GetGameState() == GameStateType::None) gm.SetGameState(GameStateType::MatchInfo);
    gameCamera().isLock = false;
    if (gameInfo().playStyle == PlayStyle::All) GameKeeper::OnSend_INGAME_PLAYTYPE(PlayType::Highlight);
}

float SingleHighlightModule::CalcTimeScale(GameStateType state) const {
    return SpeedOf(GameSpeedType::AutoPlay_Speed, state);
}

float SingleHighlightModule::GetPlayTime(GameStateType state) const {
    switch (state) {
        case GameStateType::ThrowEnd: return 1;
        case GameStateType::Hold:
        case GameStateType::Control:
        case GameStateType::ChangeInning: return 2;
        case GameStateType::TurnEnd: return 0.6f;
        default: return SinglePlayModule::GetPlayTime(state);
    }
}

GameStateType SingleHighlightModule::AfterOpening(GameStateType state) const {
    return state == GameStateType::MatchInfo ? GameStateType::HighlightAwayLineup : BasePlayModule::AfterOpening(state);
}

void SingleHighlightModule::OnEnterMatchInfo() {
    SinglePlayModule::OnEnterMatchInfo();
    Instance::matchSimulator->GameStart();
}

// Of a match that is taken up again, the batter who was up comes first.
bool SingleHighlightModule::isContinue() const {
    return Instance::dataMgr->gameLoader && Instance::dataMgr->gameLoader->isContinue;
}

void SingleHighlightModule::OnEnterBatterAdmission() {
    if (inningChangeDirection == InningChangeSeq::BatterAdmission) {  // he has waited for the sides to change
        inningChangeDirection = InningChangeSeq::Not;
        return BringUpBatter();
    }
    gameMgr->gameForce->End();
    if (!FindNextAtBat()) return MoveOn(GameStateType::GameEnd);
    if (inningChangeDirection == InningChangeSeq::Not) return BringUpBatter();
    inningChangeDirection = InningChangeSeq::BatterAdmission;
    gameMgr->SetGameState(GameStateType::ChangeInning, true);
}

bool SingleHighlightModule::FindNextAtBat() {
    const bool isFirst = !hasBegun;
    hasBegun = true;
    if (isFirst && isContinue()) return true;
    for (int half = 0; half < mostHalvesAhead; ++half) {
        switch (Instance::matchSimulator->GameUpdate()) {
            case SimulationTurnResult::_GAME_END: return false;
            case SimulationTurnResult::_INNING_CHANGE:
                inningChangeDirection = InningChangeSeq::Doing;
                Tell(OFFENSE_EVENT_TYPE::ClearRunner);
                break;
            case SimulationTurnResult::_HIGHLIGHT:
                if (const auto* atBat = Instance::matchSimulator->GetSimulationData()) TakeUp(*atBat);
                return true;
            default: break;
        }
    }
    return true;
}

// Up to the pitch that decides it.
void SingleHighlightModule::TakeUp(const HighlightSimulData& atBat) {
    attackTeam().SetBattingOrder(atBat.batterIndex);
    pitcher().IncPitchCount(atBat.pitchingCount);
    pitcher().CalcStamina(atBat.pitchingCount);
    gameInfo().SetBallCount(atBat.ballCount);
    gameInfo().SetStrikeCount(atBat.strikeCount);
}

void SingleHighlightModule::BringUpBatter() {
    for (E_PLAYER_POSITION role : runnerRoles)
        if (playerMgr().GetRunner(role) == &batter()) Engine::Instance::DestroyRunner(role);
    gameInfo().ClearPitchingData();
    StepIntoTheBox();
    LookFromTheMound();
    gameSound().StopCheer();
    ActState::PlayCheer();
    gameSound().StopSound(EffectSoundType::CrowdIdleFullcount);
    gameSound().PlaySound(EffectSoundType::CrowdIdle);
    ShiftForBatter();
    MoveOn(GameStateType::Ready2Hit);
}

void SingleHighlightModule::LookFromTheMound() {
    gameCamera().ActiveCamera(pitcher().isLeftHand ? CameraType::Pitcher_View_04 : CameraType::Pitcher_View_01);
}

void SingleHighlightModule::OnEnterReady2Hit() {
    gameMgr->OnReset();
    if (const auto* atBat = Instance::matchSimulator->GetSimulationData())
        ForceAtBat(*gameMgr->gameForce, atBat->situation, pitcher(), batter());
    ActState::PlayCheer();
    LookFromTheMound();
    PlayCrowd();
    gameAct().steal.OnLeadRunner();
    Tell(OFFENSE_EVENT_TYPE::EnterPitchAndSteal, attackTeam().curBattingOrder);
    gameAct().batting.ResetPrediction();
    gameAct().batting.CalcPredictionSize();
    Tell(DEFENSE_EVENT_TYPE::Ready2Hit);
    TakeMarks();
}

void SingleHighlightModule::OnUpdateReady2Hit() {
    gameAct().pitching.CatcherLead();
    gameAct().pitching.OnPitchInfo();
    MoveOn(GameStateType::ThrowWait);
}

void SingleHighlightModule::OnEnterThrowStart() {
    constexpr float overThePlate = 0.1f;
    SinglePlayModule::OnEnterThrowStart();
    GameForceSystem& force = *gameMgr->gameForce;
    if (!force.isActive) return;
    if (force.hitForce.isForceHit) {
        gameAct().batting.ForceSwingAI(overThePlate);
        force.hitForce.hitPosition = {ballMgr().splineZeroPos, 0};
    } else if (force.pitchForce.isBalls || force.pitchForce.isHitByPitch) {
        gameAct().batting.ResetBattingAI();
    }
}

// The simulator changes the sides, unless another module is to take over.
void SingleHighlightModule::OnUpdateTurnEnd() {
    if (!IsTimeUp(GameStateType::TurnEnd)) return;
    const PlayModuleType next = gameMgr->gameModule->nextModuleType;
    const bool isHandedOver = next != PlayModuleType::None && next != GetModuleType();
    const GameStateType state = EndTurn();
    MoveOn(state == GameStateType::ChangeInning && !isHandedOver ? GameStateType::BatterAdmission : state);
}

void SingleHighlightModule::OnEnterChangeInning() {
    gameInfo().ClearPitchingData();
    if (inningChangeDirection == InningChangeSeq::BatterAdmission) return;
    // The match has just come over from another way of playing.
    Tell(OFFENSE_EVENT_TYPE::ClearRunner);
    inningChangeDirection = InningChangeSeq::Doing;
    gameInfo().ChangeInning();
    gameMgr->SetGameState(GameStateType::ChangeInningEnd, true);
}

void SingleHighlightModule::OnUpdateChangeInning() {
    if (IsTimeUp(GameStateType::ChangeInning)) MoveOn(GameStateType::ChangeInningEnd);
}

void SingleHighlightModule::OnExitChangeInning() {
    if (inningChangeDirection != InningChangeSeq::BatterAdmission) return;
    gameMgr->ChangeInning(gameInfo().inningType(), false, false);
    ballMgr().Reset();
    Tell(OFFENSE_EVENT_TYPE::ClearRunner);
    Engine::Instance::SetAllActorActive(false, false);
    TakeTheField();
    gameMgr->OnReset();
}
}  // namespace Match
