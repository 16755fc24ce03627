// Safe or out.
#include <ranges>

#include "engine/ball/BallManager.h"
#include "engine/core/Instance.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/Team.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/rulings/ActState.h"
#include "match/flow/rulings/Cues.h"
#include "match/presentation/players/TagCall.h"
#include "match/records/GameRecorder.h"

namespace Match::ActState {
namespace {
using Engine::RunnerAI;

bool IsPickOff() { return Info().holdBase != BaseType::Max; }
int RunnersOut() { return Engine::AIFunc::GetRunnerCount(RunnerCountType::dead); }

// The batter would have been the third out. A duel's runs are in the match server's book, which can't tell.
bool IsInningAliveByError() {
    return Game().isLocalGame() && Info().isHit() && Info().outCount() == 2 && RunnersOut() == 0 &&
           Engine::Instance::INFO_CONTAINER().hitEndsAt == MBaseType::None;
}

bool IsPlayAlive() {
    HitResult result = Info().hitResult();
    if (Info().IsGameEnd() || Info().outCount() >= 3) return false;
    if (Info().isFoul()) return result == HitResult::FlyOut || result == HitResult::BuntOut;
    return result != HitResult::GroundDouble && result != HitResult::Homerun;
}

// In a duel the calls at the bases are made where the fielders are.
bool IsCalledHere() { return Instance::defenseTeam().isControl() || Instance::defenseTeam().isAI(); }

void CommentOnSafe(bool isStealing) {
    if (RunnersOut() == 0 && isStealing) Comment(CommentarySituation::StealSuccess);
    if (RunnersOut() == 0 && !Info().isSteal() && IsPickOff()) Comment(CommentarySituation::HoldJudge);
}

void CallSafe(const RunnerAI& runner) {
    Tell(OFFENSE_EVENT_TYPE::OnBaseSafe, +runner.playerRole());
    Info().SetTurnResult(TurnResult::Safe);
    TagCall::Make([base = runner.targetBase, isStealing = runner.isStealFlagged(), role = runner.playerRole()] {
        Tell(JUDGE_EVENT_TYPE::BaseJudgement, base, false);
        CommentOnSafe(isStealing);
        Instance::gameInterface().OnTurnResult({TurnResult::Safe, Instance::GetPlayer(role)});
        Sound(base == MBaseType::BaseH ? EffectSoundType::CallHomeSafe : EffectSoundType::CallSafe);
    });
}

void CommentOnOut() {
    using enum CommentarySituation;
    if (RunnersOut() == 2) return Comment(DoublePlay);
    if (RunnersOut() != 1) return;
    if (Info().isSteal()) return Comment(StealFail);
    if (IsPickOff()) return Comment(HoldJudge);
    if (Info().hitResult() == HitResult::FlyOut && Info().isFoul()) return Comment(FoulFlyOut);
    if (Info().hitResult() == HitResult::GroundBall) Comment(DefenderThrowResult);
}

void CallOut(const RunnerAI& runner, bool isFlyOut) {
    Tell(isFlyOut ? OFFENSE_EVENT_TYPE::OnFlyOut : OFFENSE_EVENT_TYPE::OnBaseOut, +runner.playerRole());
    Info().IncOutCount();
    Info().SetTurnResult(TurnResult::Out);
    TagCall::Make([base = runner.targetBase] {
        Game().gameSound->StopCheer();
        RefreshScoreBoard();
        Instance::gameInterface().OnTurnResult({TurnResult::Out});
        Sound(base == MBaseType::BaseH ? EffectSoundType::CallHomeOut : EffectSoundType::CallOut);
        CommentOnOut();
    });
}

bool IsBallInTheAir() {
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    return ball.ballType == Engine::BallType::HitBall && !ball.ballPhysics.IsImpacted;
}

void OnRunnerArrives(E_PLAYER_POSITION role) {
    EndWithWinningRun();
    Instance::matchProtocol->OnSend_N_MATCH_ATTACKER_BASE_REACH(role);
}

// Where he is counts, and the other side of a duel doesn't know of it.
bool IsUntold(const RunnerAI& runner) {
    if (runner.isOut || runner.currentBase <= runner.calledBase) return false;
    return runner.currentBase == MBaseType::BaseH ? runner.isScore : !runner.isJudgeResultWait;
}

// The ball has come to that runner: he is out unless he is on his base. Without one there is only the other person to
// tell.
void CallAtBase(const RunnerAI* runner, MBaseType base, void (MatchProtocol::*send)(E_PLAYER_POSITION, bool)) {
    MatchProtocol& protocol = *Instance::matchProtocol;
    if (!runner || runner->isOut) return (protocol.*send)(ePP_RUNNER_TOTAL, false);
    const E_PLAYER_POSITION role = runner->playerRole();
    const bool isOut = !runner->isBaseReach();
    OnJudgeRunnerOut(role, isOut, false);
    (protocol.*send)(role, isOut);
    TagCall::Make([=] { Tell(JUDGE_EVENT_TYPE::BaseJudgement, base, isOut); });
}

void OnBallOnBase(MBaseType base) {
    const RunnerAI* runner = Engine::AIFunc::GetBaseAheadRunner(base, true);
    bool needsACall = runner && (runner->isBaseCatchOutState() || runner->ForceSafeSign());
    CallAtBase(needsACall ? runner : nullptr, base, &MatchProtocol::OnSend_N_MATCH_DEFENDER_BASE_REACH);
}
}  // namespace

bool IsWinningRunHome() { return Engine::Utility::IsWorkOff(true) && !IsBallInTheAir(); }

void EndWithWinningRun() {
    if (!Game().isLocalGame() || !IsWinningRunHome()) return;
    RunnerAI* batter = Engine::Instance::GetRunner(ePP_BATTER);
    if (batter && !batter->isOut && batter->currentBase == MBaseType::None &&
        !Engine::Instance::INFO_CONTAINER().StealOrHoldOrWildPitch)
        batter->currentBase = MBaseType::Base1;
    Game().SetGameState(GameStateType::Score, true);
}

// On a slow line a runner is heard of so late that he is there before the ball is in play here: his run would be lost.
void TellEarlyArrivals() {
    if (!Instance::matchProtocol->isDefenseControl() || !IsPlayAlive()) return;
    for (E_PLAYER_POSITION role : Engine::offenseRoles)
        if (const RunnerAI* runner = Engine::Instance::GetRunner(role); runner && IsUntold(*runner))
            Instance::matchProtocol->OnSend_N_MATCH_ATTACKER_BASE_REACH(role);
}

void OnJudgeReport(Engine::AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) {
    using enum Engine::AI_REPORT;
    if (!Instance::GetPlayer(position) || !IsPlayAlive()) return;
    if (report == eAR_FLY_CATCH) {
        OnJudgeRunnerOut(ePP_BATTER, true, true);
        return Tell(JUDGE_EVENT_TYPE::BaseJudgement, MBaseType::None, true);
    }
    if (!IsCalledHere()) return;
    if (report == eAR_ATTACKER_BASE_REACH) return OnRunnerArrives(position);
    if (report == eAR_DEFENDER_BASE_CATCH || report == eAR_DEFENDER_BASE_REACH) return OnBallOnBase(targetBase);
    if (const RunnerAI* runner = Engine::Instance::GetRunner(position); runner && report == eAR_DEFENDER_BASE_TAG)
        CallAtBase(runner, targetBase, &MatchProtocol::OnSend_N_MATCH_DEFENDER_BASE_TAG);
}

MBaseType BaseOfHit(const RunnerAI& batter) {
    return std::min(std::max(batter.currentBase, MBaseType::Base1), Engine::Instance::INFO_CONTAINER().hitEndsAt);
}

bool IsAnotherOutFor(const RunnerAI& batter) {
    return std::ranges::any_of(runnerRoles, [&](E_PLAYER_POSITION role) {
        const RunnerAI* runner = Engine::Instance::GetRunner(role);
        return runner && runner->isOut && (runner->isForce() || batter.currentBase == MBaseType::None);
    });
}

int HitBases() {
    const RunnerAI* batter = Engine::Instance::GetRunner(ePP_BATTER);
    return batter && !batter->isOut && !IsAnotherOutFor(*batter) ? +BaseOfHit(*batter) : 0;
}

bool IsFieldersChoice() {
    const RunnerAI* batter = Engine::Instance::GetRunner(ePP_BATTER);
    return Info().isHit() && Info().outCount() < 3 && batter && !batter->isOut && IsAnotherOutFor(*batter);
}

const Player* WhoStole() {
    const HitResult result = Info().hitResult();
    const bool isBattersDoing =
        Info().isHit() || result == HitResult::NotOut || result == HitResult::Balls || result == HitResult::HitByPitch;
    if (isBattersDoing || Info().outCount() >= 3) return nullptr;
    for (E_PLAYER_POSITION role : std::views::reverse(runnerRoles)) {
        const RunnerAI* runner = Engine::Instance::GetRunner(role);
        if (runner && !runner->isOut && runner->isStealFlagged() && runner->currentBase > runner->startBase())
            return Instance::GetPlayer(role);
    }
    return nullptr;
}

bool WasMisplayed() {
    return std::ranges::any_of(fielderRoles, [](E_PLAYER_POSITION role) {
        const Engine::DPlayer* fielder = Engine::Instance::GetDPlayer(role);
        return fielder && fielder->ErrorCount > 0;
    });
}

// No run is batted in by a double play, a steal, a ball that got away or an error in place of the third out.
void CountRuns(int runs) {
    const HitResult result = Info().hitResult();
    const bool isBattersDoing =
        (Info().isHit() && !IsInningAliveByError()) || result == HitResult::Balls || result == HitResult::HitByPitch;
    Info().AddScore(runs);
    if (isBattersDoing && RunnersOut() <= 1) GameRecorder::OnRunsBattedIn(Instance::attackTeam().curBatter(), runs);
}

bool HasTurnedGame() {
    return DoesTurnGame(Engine::AIFunc::GetRunnerCount(RunnerCountType::score), -Info().defenseLead());
}

void OnJudgeRunnerOut(E_PLAYER_POSITION role, bool isOut, bool isFlyOut) {
    const RunnerAI* runner = Engine::Instance::GetRunner(role);
    if (!runner || !Instance::GetPlayer(role)) return;
    isOut ? CallOut(*runner, isFlyOut) : CallSafe(*runner);
}
}  // namespace Match::ActState
