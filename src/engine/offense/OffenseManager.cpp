#include "engine/offense/OffenseManager.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseTables.h"
#include "engine/offense/batter/BatterMotion.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"
#include "engine/offense/runner/RunnerUtility.h"
#include "engine/offense/running/RunnerMove.h"
#include "runtime/base/Clock.h"

namespace Tavo::Mechanism {
using Instance::INFO_CONTAINER;

void OffenseManager::Reset(bool bTurnEnd) {
    isTagupScene = false;
    curTime = 0;
    rewindTime = decisionTime = -1;
    decisionType = RunnerDecisionType::none;
    INFO_CONTAINER().ResetRunnerOverLead();
    INFO_CONTAINER().isMissSwing = false;
    for (RunnerAI* runner : all()) {
        runner->actor->Reset();
        Utility::ResetPosition(runner->actor);
        AniParamFunc::SetBool(runner->actor, AniParam::bLeft, runner->isLeftHand());
        runner->Reset();
    }
    ResetJudgewaitScoreRunner();
    if (!bTurnEnd) runnerAI = {};
}

void OffenseManager::OUpdate() {
    curTime += Clock::step;
    if (decisionType != RunnerDecisionType::none && curTime > decisionTime) {
        RunnerDecisionType due = std::exchange(decisionType, RunnerDecisionType::none);
        if (due == RunnerDecisionType::BallDistTime) AIFunc::OnExpectRunnerState();
        if (due == RunnerDecisionType::CatchTime) AIFunc::OnCatchRunnerState(!Utility::HitballCatchFail());
    }
    // A runner's arrival may end the turn, and with it the roles.
    for (int slot = 0; slot < +runnerIndex::Total; ++slot)
        if (RunnerAI* runner = runnerAI[slot]) runner->Update(curTime);
}

void OffenseManager::SetHitRunningDecisionType(RunnerDecisionType type, float delay) {
    decisionType = type;
    decisionTime = curTime + delay;
}

bool OffenseManager::isStealScene() const { return !INFO_CONTAINER().isHit && INFO_CONTAINER().IsStealState(); }

bool OffenseManager::IsAIControl() const { return INFO_CONTAINER().OffenseControlType == MControlType::AI; }
bool OffenseManager::IsPlayerControl() const { return INFO_CONTAINER().OffenseControlType == MControlType::Player; }
bool OffenseManager::IsReplayRecording() const {
    return INFO_CONTAINER().OffenseControlType == MControlType::Replay_Recording;
}
bool OffenseManager::IsMyClientControl() const { return IsAIControl() || IsPlayerControl() || IsReplayRecording(); }

// The roles

OffenseManager::Runners OffenseManager::Between(E_PLAYER_POSITION first, E_PLAYER_POSITION last) const {
    Runners found;
    int step = first < last ? 1 : -1;
    for (int role = +first; role != +last + step; role += step)
        if (RunnerAI* runner = GetRunner(E_PLAYER_POSITION(role))) found.list[found.count++] = runner;
    return found;
}

void OffenseManager::SetRunner(RunnerAI* runner) {
    if (!runner) return;
    int slot = +AIFunc::ConvertPositionToRunnerIndex(runner->playerRole());
    if (slot >= 0) runnerAI[slot] = runner;
}

void OffenseManager::DestroyRunner(E_PLAYER_POSITION position) {
    RunnerAI* runner = GetRunner(position);
    if (!runner) return;
    runner->actor->playerRole = ePP_NONE;
    runner->SetActive(false);
    runnerAI[+StartBaseOf(position)] = nullptr;
}

void OffenseManager::ClearRunner(bool includeBatter) {
    if (includeBatter) DestroyRunner(ePP_BATTER);
    for (E_PLAYER_POSITION role : runnerRoles) DestroyRunner(role);
}

void OffenseManager::RefreshRunnerRole(E_PLAYER_POSITION src, E_PLAYER_POSITION dst) {
    RunnerAI* runner = GetRunner(src);
    runnerIndex slot = AIFunc::ConvertPositionToRunnerIndex(dst);
    if (!runner || src == dst || slot == runnerIndex::IndexError) return;
    runnerAI[+StartBaseOf(src)] = nullptr;
    if (slot == runnerIndex::Destroy) return;

    runnerAI[+slot] = runner;
    runner->actor->playerRole = dst;
    if (ActorObject* model = runner->model(); model && model->isValid()) model->gameObject->name = NameOf(dst);
}

// Orders

void OffenseManager::SetBaseRun(RunnerAI* runner, MBaseType targetBase, bool forceRun, bool forceAdvance) {
    if (!runner || !IsMyClientControl()) return;
    bool isOnHisWay = targetBase == runner->targetBase && runner->currState() != RunnerState::HalfWay;
    if (!forceRun && (isOnHisWay || targetBase < runner->startBase())) return;

    // He turns round then and there, or he would stand on this base and be booked on the next.
    const bool isGoingBack = runner->currState() == RunnerState::Run && !runner->isAdvance();
    runner->SetTargetBase(targetBase, forceRun);
    if (!runner->isAdvance() && !forceAdvance) return runner->SetRunnerState(RunnerState::Turn);
    if (runner->currState() == RunnerState::Run && runner->targetBase < runner->reserveBase)
        runner->runnerMotion->ClearReserveMotion();
    runner->SetRunnerState(RunnerState::Run, 0, forceRun || isGoingBack);
}

void OffenseManager::SetBaseReturnRun_OnLead(RunnerAI& runner) {
    RunnerState state = runner.currState();
    if (state != RunnerState::Lead && state != RunnerState::OverLead && state != RunnerState::Returnbase) return;
    runner.SetTargetBase(runner.startBase(), true);
    runner.SetRunnerState(RunnerState::Run);
}

void OffenseManager::SetupRunnerMustReturn() {
    for (RunnerAI* runner : onBase())
        runner->isMustReturn = runner->currState() != RunnerState::TagUp && runner->currState() != RunnerState::Reach;
}

void OffenseManager::SetReturnRunner(RunnerAI& runner) {
    if (!IsMyClientControl()) return;
    runner.isMustReturn = true;
    if (AIFunc::IsStealStopState(&runner, true)) AIFunc::ReturnFromLead(runner);
}

void OffenseManager::SetRunnerState(RunnerAI* runner, RunnerState state, float remainTime, bool isForce) {
    if (runner) runner->SetRunnerState(state, remainTime, isForce);
}

void OffenseManager::SetRunnerStateAtPitcherThrow(RunnerAI& runner, bool isForce) {
    runner.SetRunnerOnLeadPos();
    runner.SetRunnerState(runner.isOverLead() ? RunnerState::OverLead : RunnerState::Lead, 0, isForce);
}

bool OffenseManager::ForceBackRun_PrevRunner(E_PLAYER_POSITION position, MBaseType targetBase) {
    if (!IsMyClientControl() || INFO_CONTAINER().outCount > 2) return false;
    RunnerAI* behind = GetRunner(position) ? NextBehind(position) : nullptr;
    if (!behind || behind->targetBase < targetBase) return false;
    if (targetBase <= NextBase(behind->startBase()) && (behind->isBatter() || behind->isForce())) return false;

    // He may even have got there first.
    ForceBackRun_PrevRunner(behind->playerRole(), PrevBase(targetBase));
    SetBaseRun(behind, std::min(behind->currentBase, PrevBase(targetBase)));
    return true;
}

// Past empty bases, and those who are out.
RunnerAI* OffenseManager::NextBehind(E_PLAYER_POSITION position) const {
    for (RunnerAI* runner : allFromThird())
        if (runner->playerRole() < position && !runner->isOut) return runner;
    return nullptr;
}

RunnerAI* OffenseManager::NextAhead(E_PLAYER_POSITION position) const {
    for (RunnerAI* runner : all())
        if (runner->playerRole() > position && runner->isAlive()) return runner;
    return nullptr;
}

void OffenseManager::SetEnableRun(bool isEnable, E_PLAYER_POSITION position) {
    for (RunnerAI* runner : all())
        if (position == ePP_NONE || runner->playerRole() == position) runner->isEnableRun = isEnable;
}

void OffenseManager::SetEnableRun_Throw(E_PLAYER_POSITION playerRole) {
    for (RunnerAI* runner : all()) runner->isEnableRun = runner->playerRole() != playerRole;
}

void OffenseManager::SetOverrunCheckHurry(E_PLAYER_POSITION position) {
    if (RunnerAI* ahead = NextAhead(position)) ahead->overrunCheckForce = true;
}

void OffenseManager::SetJudgewaitScoreRunner(E_PLAYER_POSITION addPosition) {
    int slot = +AIFunc::ConvertPositionToRunnerIndex(addPosition);
    if (slot >= 0) JudgewaitScoreRunner[slot] = addPosition;
}

void OffenseManager::ResetJudgewaitScoreRunner(int index) {
    if (index < 0)
        JudgewaitScoreRunner = {};
    else
        JudgewaitScoreRunner.at(index) = ePP_NONE;
}

// Who is where

RunnerAI* OffenseManager::leadRunner() const {
    for (RunnerAI* runner : allFromThird())
        if (runner->isAlive() && runner->isRunningOn()) return runner;
    return nullptr;
}

E_PLAYER_POSITION OffenseManager::GetRunnerAheadToBase(MBaseType targetBase) const {
    if (targetBase > MBaseType::BaseH) return ePP_NONE;
    // A batter who runs on after his fly is caught must not hide the man who is hurrying back to first.
    if (targetBase == MBaseType::Base1 && INFO_CONTAINER().isHit && batter() && !batter()->isOut) {
        RunDirection direction = batter()->runState();
        if (direction == RunDirection::RunTo1B || direction == RunDirection::OnBatterBox) return ePP_BATTER;
    }
    for (RunnerAI* runner : allFromThird()) {
        if (targetBase == MBaseType::BaseH && runner->runState() == RunDirection::OnBaseH) break;
        if (!runner->isOut && runner->targetBase == targetBase) return runner->playerRole();
    }
    return ePP_NONE;
}

E_PLAYER_POSITION OffenseManager::GetOnBaseRunner(MBaseType targetBase, bool isReach) const {
    for (RunnerAI* runner : all())
        if (!runner->isOut && runner->currentBase == targetBase)
            return !isReach || runner->isBaseReach() ? runner->playerRole() : ePP_NONE;
    return ePP_NONE;
}

RunnerAI* OffenseManager::GetRunnerByCurrentTargetBase(MBaseType currBase, bool isJudge) const {
    if (currBase == MBaseType::BaseH) return GetRunnerAtHome(isJudge);
    for (RunnerAI* runner : all()) {
        RunDirection direction = runner->runState();
        if (direction == RunningTo(currBase) || direction == ReturningTo(currBase) || direction == StandingOn(currBase))
            return runner;
    }
    return nullptr;
}

// An umpire also rules on the last who has scored.
RunnerAI* OffenseManager::GetRunnerAtHome(bool isJudge) const {
    RunnerAI* scored = nullptr;
    for (RunnerAI* runner : allFromThird()) {
        RunDirection direction = runner->runState();
        if (runner->isOut || (direction != RunDirection::OnBaseH && direction != RunDirection::RunToH)) continue;
        if (!runner->isScore) return runner;
        if (isJudge) scored = runner;
    }
    if (scored) return scored;
    RunnerAI* third = GetRunner(ePP_RUNNER_3B);
    return third && third->isSteal() ? third : nullptr;
}

// What happens in the play

void OffenseManager::OnHit() {
    ActorAnimation::AnimEvent().OnEvent(AnimatorEvent::Type::Hit);
    if (INFO_CONTAINER().isBuntReady) AIFunc::SetBatterHitStep(batter_hitstep::swing);
}

void OffenseManager::OnRun() {
    ActorAnimation::AnimEvent().OnEvent(AnimatorEvent::Type::RunToFirstBase);
    RunnerAI* runner = batter();
    if (!runner) return;
    if (!runner->isOut) return SetBaseRun(runner, MBaseType::Base1);
    runner->SetStopMove(MBaseType::None);
    if (runner->runnerMotion) runner->runnerMotion->SetBatterRunnerOut();
}

void OffenseManager::OnBunt(bool bBunt) { AniParamFunc::SetParameterBool(ePP_BATTER, AniParam::bBunt, bBunt); }

void OffenseManager::OnHitRunnerState(bool bFoul) {
    currOutCount = INFO_CONTAINER().outCount;
    AIFunc::OnHitRunnerState(bFoul);
}

void OffenseManager::OnWildPitchRunnerState() {
    currOutCount = INFO_CONTAINER().outCount;
    if (IsMyClientControl()) AIFunc::OnLoseBallRunnerState();
}

void OffenseManager::OnNotOutRunnerState() {
    currOutCount = INFO_CONTAINER().outCount;
    if (IsMyClientControl()) AIFunc::OnNotOutRunnerState();
}

void OffenseManager::RunnerRecord() {
    hitTime = curTime;
    for (RunnerAI* runner : onBase()) runner->RecordMotion();
}

void OffenseManager::OnRewind() {
    rewindTime = std::exchange(curTime, hitTime);
    if (RunnerAI* runner = batter()) runner->SetPosition(Utility::GetDefaultPosition(ePP_BATTER, runner->isLeftHand()));
    AIFunc::SetBatterHitStep(batter_hitstep::swing, true);
    for (RunnerAI* runner : onBase()) runner->RewindRunner(curTime);
}

void OffenseManager::OnOut(RunnerAI* runner, bool isFlyOut) {
    if (!runner) return;
    bool isDoublePlay = AIFunc::IsDoublePlay();
    runner->SetOut(true);
    bool cancelsRuns = isFlyOut || runner->isForce();
    if (INFO_CONTAINER().outCount == 2) AIFunc::Verify_NotScore_OnRunnerOut(cancelsRuns);
    SettleWaitingRuns(*runner, cancelsRuns, isDoublePlay);
    if (runner->isBatter() && runner->currentBase == MBaseType::None) StopBatterRunner(*runner);
}

// No run counts when the third out is a force or a caught fly.
void OffenseManager::SettleWaitingRuns(const RunnerAI& out, bool cancelsRuns, bool isDoublePlay) {
    if (!cancelsRuns || currOutCount > 2) return AIFunc::Verify_CompleteRunner();
    if (currOutCount == 2) return ResetJudgewaitScoreRunner();
    if (GetRunner(E_PLAYER_POSITION(+out.playerRole() - 1))) return;  // the man behind may yet be forced too
    if (INFO_CONTAINER().outCount == 2 && isDoublePlay) return ResetJudgewaitScoreRunner();
    AIFunc::Verify_CompleteRunner();
}

void OffenseManager::StopBatterRunner(RunnerAI& runner) {
    const InfoContainer& info = INFO_CONTAINER();
    bool staysInTheBox = info.hitResult == HitResult::StrikeOut || info.hitResult == HitResult::BuntOut ||
                         (info.hitResult == HitResult::FlyOut && info.isFoul);
    if (staysInTheBox || !runner.runnerMotion) return;

    Vec3 first = Utility::GetBasePos(MBaseType::Base1);
    float runsThrough = OffenseConstTBL::GetData(OffenseConst::Base1OutForceMotionDist);
    if (glm::distance(runner.GetPosition(), first) < runsThrough && !runner.isBaseReach()) return;
    if (runner.currState() != RunnerState::Run) runner.LookAt(first);
    if (!IsMyClientControl()) return;
    runner.SetStopMove(MBaseType::Base1);
    runner.runnerMotion->SetBatterRunnerOut();
}

// The plans of the other person

void OffenseManager::SetRunnerState_Network(RunnerAI& runner, const RunnerStateEvent& plan, RunDirection direction) {
    // Who was called out meanwhile stays out where he was.
    const MBaseType from = RunnerUtility::GetCurrentBaseByDirection(direction);
    const MBaseType to = RunnerUtility::GetTargetBaseByDirection(direction);
    if (from != MBaseType::None && !runner.isOut) runner.currentBase = from;
    if (to != MBaseType::None && !runner.isOut) runner.SetTargetBase(to);

    bool isOverLeadHold = plan.state == RunnerStateEvent::overLeadHold;
    RunnerState state = isOverLeadHold ? RunnerState::Hold : RunnerState(plan.state);
    if (state == RunnerState::Hold) INFO_CONTAINER().SetRunnerOverLead(runner.playerRole(), isOverLeadHold);
    runner.SetStateByNetwork({state, plan.enterTime, plan.exitTime});
}

void OffenseManager::SetRunnerMove_Network(RunnerAI& runner, const RunnerMoveEvent& plan) {
    if (!runner.move) return;
    Vec3 start = runner.move->isAccelerating() ? runner.move->GetEndPos() : runner.GetFootStepPos();
    if (!runner.isBatter() && runner.currState() == RunnerState::Wait)
        start = Utility::GetLeadPathPos(runner.currentBase, runner.leadEndPosition);
    runner.move->SetMoveByNetwork({plan.moveType, plan.targetBase, start, plan.endPos, plan.startTime,
                                   plan.endTime - plan.startTime, plan.isLookAt});
}

void OffenseManager::SetRunnerMotion_Network(RunnerAI& runner, const RunnerMotionEvent& plan) {
    if (!runner.runnerMotion) return;
    if (plan.motionType == RMotionType::BatterEvent && runner.isBatter())
        runner.batterMotion->PlayBatterEventMotion(plan.param, plan.detail);
    else
        runner.runnerMotion->SetMotionByNetwork(plan);
}
}  // namespace Tavo::Mechanism
