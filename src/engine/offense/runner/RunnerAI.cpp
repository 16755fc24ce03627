#include "engine/offense/runner/RunnerAI.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/core/CallBackManager.h"
#include "engine/core/EventManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/batter/BatterMotion.h"
#include "engine/offense/runner/RunnerMotion.h"
#include "engine/offense/runner/RunnerUtility.h"
#include "engine/offense/running/RunnerMove.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

RunnerAI::RunnerAI() = default;
RunnerAI::~RunnerAI() = default;

void RunnerAI::Initialize(Actor* owner) {
    actor = owner;
    if (!model() || move) return;
    move = std::make_unique<RunnerMove>(*this);
    runnerMotion = std::make_unique<RunnerMotion>(*this);
    batterMotion = std::make_unique<BatterMotion>(*this);
}

void RunnerAI::Reset() {
    ClearBaseInfo(startBase());
    isOut = isScore = isJudgeResultWait = isMustReturn = aiOverrunCheck = overrunCheckForce = isHeldByUser = false;
    isEnableRun = true;
    stateList.Reset();
    InfoPacketList.clear();
    if (!move) return;
    runnerMotion->Reset();
    move->Reset();
}

void RunnerAI::Update(float curTime) {
    if (!move) return;
    move->Update(curTime);
    runnerMotion->Update(curTime);
    UpdateState();
}

void RunnerAI::SetActive(bool active) {
    if (actor) actor->SetActive(active);
}

ActorObject* RunnerAI::model() const { return actor ? actor->model.get() : nullptr; }
E_PLAYER_POSITION RunnerAI::playerRole() const { return actor ? actor->playerRole : ePP_NONE; }
RunnerAI* RunnerAI::runnerAhead() const { return OFFENSE_MANAGER().GetRunner(RoleOnBase(NextBase(startBase()))); }
bool RunnerAI::isLeftHand() const { return actor && actor->isLeftHand; }
float RunnerAI::GetAttrib(ActorAttributeType type) const { return actor ? actor->actorAttrib.GetAttrib(type) : 0; }

// His bases

void RunnerAI::SetTargetBase(MBaseType base, bool bForce) {
    if (bForce)
        targetBase = base;
    else if (isAdvance())
        targetBase = std::min(targetBase, base);
    else
        targetBase = base <= currentBase ? std::max(base, startBase()) : base;
    SetNextBase(base);
}

void RunnerAI::SetNextBase(MBaseType base) {
    if (base > MBaseType::BaseH) return;
    const bool goesFurther = base > std::exchange(reserveBase, base);
    if (goesFurther && isAlive()) Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::RunnerRun, +base);
}

void RunnerAI::Aim(MBaseType base) { SetTargetBase(base, true); }

void RunnerAI::SetOut(bool out) {
    wasForcedOut = out && isForce() && (isBatter() || IsForcedOn());
    isOut = out;
    AniParamFunc::SetBool(actor, AniParam::bOut, out);
    if (out) reserveBase = targetBase;
}

// How things stand with him

bool RunnerAI::isBaseReach() const {
    switch (currState()) {
        case RunnerState::Wait:
        case RunnerState::Lead:
        case RunnerState::OverLead:
        case RunnerState::Returnbase:
        case RunnerState::OverLeadReturn:
        case RunnerState::Reach:
        case RunnerState::MoveStop:
        case RunnerState::TagUp:
        case RunnerState::MoveDugOut: return true;
        case RunnerState::Hold: return !isOverLead();
        default: return false;
    }
}

RunDirection RunnerAI::runState() const {
    if (currentBase > MBaseType::Base3) return RunDirection::OnBaseH;
    if (isBaseReach()) return StandingOn(currentBase);
    if (currentBase != targetBase) return RunningTo(targetBase);
    return ReturningTo(currentBase == MBaseType::None ? MBaseType::Base3 : currentBase);
}

bool RunnerAI::isRunning() const {
    RunDirection direction = runState();
    return direction >= RunDirection::RunTo1B && direction <= RunDirection::Return3B;
}

bool RunnerAI::isRunningOn() const {
    RunDirection direction = runState();
    return direction >= RunDirection::RunTo2B && direction <= RunDirection::RunToH;
}

bool RunnerAI::isForce() const {
    if (isOut && !isBatter()) return wasForcedOut;  // wherever he has gone since, and whoever was out after him
    const InfoContainer& info = INFO_CONTAINER();
    bool isBatterStaying = info.StealOrHoldOrWildPitch || info.hitBallCatchType == HITBALL_CATCH_TYPE::WildPitch;
    bool isBatterAwarded = info.hitResult == HitResult::Balls || info.hitResult == HitResult::HitByPitch;
    if (isBatterStaying && !info.NotOutSituation && !isBatterAwarded) return false;
    if (isBatter()) return (targetBase == MBaseType::Base1 && isAdvance()) || runState() == RunDirection::OnBatterBox;
    if (!Utility::IsRunner(playerRole())) return true;
    if (!IsForcedFromBehind()) return false;
    return isBaseReach() || IsForcedOn();
}

bool RunnerAI::IsForcedOn() const { return isAdvance() && targetBase == NextBase(startBase()); }

bool RunnerAI::IsForcedFromBehind() const {
    for (E_PLAYER_POSITION behind : offenseRoles)
        if (behind < playerRole() && AIFunc::IsRunnerOut(behind)) return false;
    return true;
}

bool RunnerAI::isStealFlagged() const { return INFO_CONTAINER().GetIsSteal(playerRole()); }
bool RunnerAI::isOverLead() const { return INFO_CONTAINER().GetIsOverLead(playerRole()); }

bool RunnerAI::isSteal() const {
    if (INFO_CONTAINER().isHit && !INFO_CONTAINER().isFoul) return false;
    return isAdvance() && targetBase == NextBase(startBase()) && isStealFlagged();
}

bool RunnerAI::ForceSafeSign() const {
    constexpr float justArrived = 1;
    return currState() == RunnerState::Reach && prevState() != RunnerState::Hold &&
           OFFENSE_MANAGER().curTime - curState()->enterTime < justArrived;
}

bool RunnerAI::LinearMoveCheck() const { return playerRole() == ePP_RUNNER_3B || isSteal() || !isAdvance(); }

// Where he is

Vec3 RunnerAI::GetPosition() const { return model() ? model()->GetPosition() : Utility::GetBasePos(currentBase); }
Vec3 RunnerAI::GetFootStepPos() const { return Flat(GetPosition()); }

void RunnerAI::SetPosition(Vec3 position) {
    if (model()) model()->SetPosition(position);
}

void RunnerAI::LookAt(Vec3 point) {
    if (model() && model()->isValid()) Utility::SetLookAt(*model()->gameObject, point);
}

RMoveType RunnerAI::GetMoveType() const { return move ? move->GetCurrentMoveType() : RMoveType::None; }
float RunnerAI::MoveEndTime() const { return move ? move->GetEndTime() : OFFENSE_MANAGER().curTime; }
float RunnerAI::moveRemainTime() const { return move ? move->GetRemainTime(OFFENSE_MANAGER().curTime) : -1; }
float RunnerAI::GetRunSpeed() const { return move ? move->runPath.runSpeed : -1; }
float RunnerAI::motionRemainTime() const {
    return runnerMotion ? runnerMotion->GetRemainTime(OFFENSE_MANAGER().curTime) : -1;
}

void RunnerAI::SetStopMove(MBaseType target) {
    if (!move) return;
    move->AddStopMove(target);
    SendPacket();
}

void RunnerAI::ApplyThrowMotion() {
    if (!move) return;
    float replacedAt = runnerMotion->SetMotionAtThrow();
    if (currState() == RunnerState::Run) move->RemoveLastMoveStop(replacedAt);
    ChangeReachTime(MoveEndTime());
}

void RunnerAI::ChangeReachTime(float time) {
    auto reach = std::find_if(stateList.rbegin(), stateList.rend(),
                              [](const RStateInfo& item) { return item.state == RunnerState::Reach; });
    if (reach != stateList.rend()) reach->enterTime = time;
}

RReachMotionCondition RunnerAI::GetMotionCondition(int param) const {
    RReachMotionCondition condition{playerRole(),  currentBase, targetBase,  currState(),
                                    GetRunSpeed(), isSteal(),   isAdvance(), curvedMove()};
    condition.forceMotion = param;
    if (condition.state != RunnerState::Run) return condition;  // only a run is a race
    condition.defTime = Utility::GetDefenseExpectTimeFromNow(targetBase, false);
    condition.runTime = AIFunc::CalcExpectedRunTime(this, GetPosition(), Utility::GetBasePos(targetBase));
    condition.LRValue = INFO_CONTAINER().LRValue;
    return condition;
}

// His lead

void RunnerAI::SetLeadPosition(float position, bool isTool) {
    leadEndPosition = position;
    if (move) move->runPath.SetStartPos(Utility::GetLeadPathPos(currentBase, position), startBase());
    if (!isTool) return;
    StandAtLead();
    SetRunnerState(RunnerState::Lead, 0, true);
}

void RunnerAI::EnsureLead() {
    if (leadEndPosition <= 0 && !isBatter()) AIFunc::SetAILeadPosition(startBase());
}

void RunnerAI::StandAtLead(float beyondFirstLead) {
    if (isBatter()) return;
    EnsureLead();
    SetPosition(Utility::GetLeadPathPos(currentBase, leadEndPosition + beyondFirstLead));
}

RunnerLead RunnerAI::CheckSecondLead() const {
    if (OFFENSE_MANAGER().IsAIControl() && Instance::OPTION().GetFlag(Option::Flag::Disable_AI_Additional_Lead))
        return RunnerLead::First;
    return isOverLead() ? RunnerLead::Normal : SecondLeadBySpeed();
}

// The fast ones edge further off, and the fastest feint a steal.
RunnerLead RunnerAI::SecondLeadBySpeed() const {
    if (INFO_CONTAINER().outCount > 1 || currentBase == MBaseType::Base3) return RunnerLead::Normal;
    float speed = AIFunc::CalcRunnerSpeed(this);
    if (speed <= DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::SecondLeadRunnerSpeed))
        return RunnerLead::First;
    return speed > DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::StealFakeLeadSpeed) ? RunnerLead::Fake
                                                                                              : RunnerLead::Normal;
}

float RunnerAI::SecondLeadDistance(RunnerLead lead) {
    switch (lead) {
        case RunnerLead::Normal: return RunnerMotionConstTBL::GetData(RunnerMotionConstType::SecondLeadNormalDist);
        case RunnerLead::Fake: return RunnerMotionConstTBL::GetData(RunnerMotionConstType::SecondLeadFakeDist);
        case RunnerLead::Slow: return RunnerMotionConstTBL::GetData(RunnerMotionConstType::SecondLeadSlowDist);
        default: return 0;
    }
}

void RunnerAI::SetRunnerOnLeadPos() {
    AniParamFunc::SetBool(actor, AniParam::LeadEnd, true);
    StandAtLead(SecondLeadDistance(isOverLead() ? RunnerLead::Slow : SecondLeadBySpeed()));
}

// The other person of a duel

void RunnerAI::AddPacketItem(const PlanItem& info, bool first) {
    if (!OFFENSE_MANAGER().IsMyClientControl()) return;
    InfoPacketList.insert(first ? InfoPacketList.begin() : InfoPacketList.end(), info);
}

void RunnerAI::SendPacket() {
    for (const PlanItem& item : InfoPacketList) Send(item);
    InfoPacketList.clear();
}

void RunnerAI::Send(const PlanItem& info) const {
    if (!OFFENSE_MANAGER().IsMyClientControl()) return;
    CallBackManager::Sender& sender = Instance::CALLBACK_MANAGER().sender();
    if (auto* item = std::get_if<RStateInfo>(&info))
        sender.OnSend_N_MATCH_ATTACKER_SET_STATE(
            {playerRole(), item->state, runState(), item->enterTime, item->exitTime});
    if (auto* item = std::get_if<RMoveInfo>(&info))
        sender.OnSend_N_MATCH_ATTACKER_MOVE({playerRole(), item->moveType, item->targetBase, item->startTime,
                                             item->endTime, item->endPos, item->isLookAt});
    if (auto* item = std::get_if<RMotionInfo>(&info))
        sender.OnSend_N_MATCH_ATTACKER_MOTION(
            {playerRole(), item->motionType, item->playTime, item->motionParam, item->detailParam});
}
}  // namespace Tavo::Mechanism
