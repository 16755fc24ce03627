#include "engine/offense/runner/RunnerMotion.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/actors/Animator.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerUtility.h"

namespace Tavo::Mechanism {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
constexpr int castMotion = 9;  // the event motion whose variant the animator keeps in nCastType

RMotionInfo MotionOf(const REventMotionData& row) {
    return {RMotionType::EventMotion, OFFENSE_MANAGER().curTime, row.param1, row.param2, row.motionTime};
}
RMotionInfo MotionOf(const RReachMotionData& row, float playTime) {
    return {RMotionType::ReachMotion, playTime, row.param1, row.param2, row.motionValue};
}
RMotionInfo RemoveReserveMotion() { return {RMotionType::Remove, OFFENSE_MANAGER().curTime}; }
bool IsCast(const RMotionInfo& motion) {
    return motion.motionType == RMotionType::EventMotion && motion.motionParam == castMotion;
}
}  // namespace

void RunnerMotion::Reset() {
    runnerList.Reset();
    ClearMotionParam();
    if (!runner.isBatter()) AniParamFunc::SetTrigger(runner.actor, AniParam::Idle);
}

void RunnerMotion::ClearMotionParam() {
    AniParamFunc::SetBool(runner.actor, AniParam::LeadEnd, false);
    for (AniParam value : {AniParam::EventMotionParam, AniParam::EventMotionDetail, AniParam::ReachMotionParam,
                           AniParam::ReachMotionDetail})
        AniParamFunc::SetInt(runner.actor, value, 0);
    AniParamFunc::ResetTrigger(runner.actor, AniParam::EventMotion);
    AniParamFunc::ResetTrigger(runner.actor, AniParam::ReachMotion);
}

void RunnerMotion::Update(float curTime) {
    const RMotionInfo* next = runnerList.CurrentItem();
    if (!next || curTime < next->playTime) return;
    if (next->isPlay)
        ++runnerList.currIdx;
    else
        PlayMotion();
}

void RunnerMotion::PlayMotion() {
    RMotionInfo* motion = runnerList.CurrentItem();
    if (!motion) return;
    motion->isPlay = true;
    AniParamFunc::ClearTriggers(runner.actor);
    auto play = [&](AniParam param, AniParam detail, AniParam trigger) {
        AniParamFunc::SetInt(runner.actor, param, motion->motionParam);
        AniParamFunc::SetInt(runner.actor, detail, motion->detailParam);
        AniParamFunc::SetTrigger(runner.actor, trigger);
    };
    switch (motion->motionType) {
        case RMotionType::Record:
            if (Animator* animator = runner.actor->animator())
                animator->Play(AniState(motion->motionParam), motion->detailParam / 100.0f);
            return;
        case RMotionType::EventMotion:
            play(AniParam::EventMotionParam, AniParam::EventMotionDetail, AniParam::EventMotion);
            break;
        case RMotionType::ReachMotion:
            play(AniParam::ReachMotionParam, AniParam::ReachMotionDetail, AniParam::ReachMotion);
            RunnerUtility::CallBackSlidingSound(RReachMotion(motion->detailParam));
            break;
        default: break;
    }
    ++runnerList.currIdx;
}

float RunnerMotion::GetRemainTime(float time) const {
    const RMotionInfo* next = runnerList.CurrentItem();
    return next ? next->playTime - time : -1;
}

void RunnerMotion::AddMotion(const RMotionInfo& motion) {
    runnerList.push_back(motion);
    runner.AddPacketItem(motion, motion.motionType == RMotionType::EventMotion);
}

void RunnerMotion::ClearReserveMotion(bool noPacket) {
    runnerList.RemoveReserveItem(runnerList.currIdx);
    if (!noPacket) runner.Send(RemoveReserveMotion());
}

float RunnerMotion::SetEventMotion(RunnerState state, int param, bool noPacket) {
    if (runner.isBatter() && state >= RunnerState::Wait && state <= RunnerState::OverLead) return 0;
    ClearReserveMotion(noPacket);
    auto row = RunnerUtility::SelectEventMotion(RunnerUtility::ConvertRunnerStateToREventMotion(state), param);
    if (!row) return state == RunnerState::Steal ? INFO_CONTAINER().GetStealDelayTime(runner.playerRole()) : 0;
    AddMotion(MotionOf(*row));
    PlayMotion();
    return row->motionTime;
}

void RunnerMotion::SetBatterRunnerOut() {
    auto row = RunnerUtility::SelectEventMotion(REventMotion::Out, 0);
    if (!row) return;
    ClearReserveMotion();
    AddMotion(MotionOf(*row));
    runner.SendPacket();
}

RunnerMotion::Arrival RunnerMotion::SetReachMotion(const RReachMotionCondition& condition, float reachTime,
                                                   bool isForce) {
    auto row = RunnerUtility::SelectReachMotion(condition);
    if (!row) return {};
    float actTime = isForce ? OFFENSE_MANAGER().curTime : row->CalcPlayTime(reachTime, runner.GetRunSpeed());
    Arrival arrival{row->motionValue, actTime + row->motionValue};
    if (row->actCheckType == REACH_ACT_CHECK_TYPE::TIME) {
        arrival = {row->motionValue / condition.runnerSpeed, reachTime};
        actTime -= arrival.duration;
    }
    AddMotion(MotionOf(*row, actTime));
    return arrival;
}

RunnerMotion::RunEnd RunnerMotion::NextRunEnd(float now) const {
    const RMotionInfo* next = runnerList.CurrentItem();
    const Animator* animator = runner.actor->animator();
    if (!next || next->isPlay || next->motionType != RMotionType::ReachMotion || !animator) return {};
    const auto leadsThere = [&](const AnimatorTransitionData& transition) {
        return transition.trigger == AniParam::ReachMotion &&
               std::ranges::all_of(transition.conditions.ranges, [&](const AnimatorConditions::Range& range) {
                   const bool isMotion = range.param == AniParam::ReachMotionDetail;
                   const float value = isMotion ? float(next->detailParam) : animator->GetFloat(range.param);
                   return range.min <= value && value <= range.max;
               });
    };
    for (const AnimatorTransitionData& transition : AnimatorTransitionTBL::From(*animator->state()))
        if (leadsThere(transition)) return {transition.to, next->playTime - now};
    return {};
}

// A throw to his base

float RunnerMotion::ChangeReachMotion(RReachMotion motion, float reachTime) {
    auto row = RunnerReachMotionTBL::GetData(motion);
    if (!row) return -1;
    RMotionInfo changed = MotionOf(*row, row->CalcPlayTime(reachTime, runner.GetRunSpeed()));
    for (int index = runnerList.currIdx; index < runnerList.Count(); ++index) {
        RMotionInfo& queued = runnerList[index];
        if (queued.motionType != RMotionType::ReachMotion) continue;
        if (queued.motionParam == changed.motionParam && queued.detailParam == changed.detailParam) return -1;
        runner.Send(RemoveReserveMotion());
        runner.Send(changed);
        return std::exchange(queued, changed).playTime;
    }
    AddMotion(changed);
    runner.SendPacket();
    return -1;
}

bool RunnerMotion::EndsWithReachMotion(bool isPlayed) const {
    return !ReachMotionCheckAtReach() && runnerList.back().isPlay == isPlayed;
}

float RunnerMotion::SetMotionAtThrow() {
    if (runner.isSteal() || EndsWithReachMotion(true)) return -1;
    RReachMotion motion = CheckBatterReachAtThrow();
    if (motion == RReachMotion::None) {
        if (runner.isBatter() || INFO_CONTAINER().StealOrHoldOrWildPitch || !EndsWithReachMotion(false)) return -1;
        motion = GetRunnerReachAtThrow();
    }
    return ChangeReachMotion(motion, runner.MoveEndTime());
}

RReachMotion RunnerMotion::CheckBatterReachAtThrow() const {
    if (!runner.isBatter() || !runner.isAdvance()) return RReachMotion::None;
    switch (runner.targetBase) {
        case MBaseType::Base2: {
            float spare =
                Utility::GetDefenseExpectTimeFromNow(MBaseType::Base2, runner.isForce()) -
                AIFunc::CalcExpectedRunTime(&runner, runner.GetPosition(), Utility::GetBasePos(MBaseType::Base2));
            bool celebrates = spare > RunnerMotionConstTBL::GetData(RunnerMotionConstType::CeremonyExtraTime) &&
                              AIFunc::GetRunnerCount(RunnerCountType::score) > 0;
            return celebrates ? RReachMotion::Base2CeremonySliding : RReachMotion::Base23LegPopUp;
        }
        case MBaseType::Base3: return RReachMotion::Base23LegPopUp;
        case MBaseType::BaseH: return RReachMotion::HomeBaseTouch;
        default: return RReachMotion::None;
    }
}

RReachMotion RunnerMotion::GetRunnerReachAtThrow() const {
    if (runner.targetBase == MBaseType::BaseH) return RReachMotion::HomeBaseTouch;
    if (!runner.isAdvance()) return RReachMotion::ReturnHeadFirst;
    HITBALL_CATCH_TYPE kind = INFO_CONTAINER().hitBallCatchType;
    bool isGrounder = kind == HITBALL_CATCH_TYPE::EasyInfieldGround || kind == HITBALL_CATCH_TYPE::HardInfieldGround;
    return isGrounder ? RReachMotion::Base23LegFirst : RReachMotion::Base23HeadFirst;
}

// On the base

void RunnerMotion::CheckPlayedReachMotion() {
    if (INFO_CONTAINER().hitResult == HitResult::Homerun || !EndsWithReachMotion(false)) return;
    if (runnerList.back().playTime > OFFENSE_MANAGER().curTime) return;
    runnerList.currIdx = runnerList.LastIdx();
    PlayMotion();
}

bool RunnerMotion::ReachMotionCheckAtReach() const {
    return runnerList.empty() || runnerList.back().motionType != RMotionType::ReachMotion;
}

void RunnerMotion::PlayForceReachMotion(MBaseType base) {
    if (base == MBaseType::None) return;
    auto row = RunnerReachMotionTBL::GetData(base == MBaseType::Base1   ? RReachMotion::Base1Break
                                             : base == MBaseType::BaseH ? RReachMotion::HomeBaseStand
                                                                        : RReachMotion::Base23Break);
    if (!row) return;
    AddMotion(MotionOf(*row, OFFENSE_MANAGER().curTime));
    runnerList.currIdx = runnerList.LastIdx();
    PlayMotion();
}

bool RunnerMotion::RunnerSlidingReach() const {
    return RunnerUtility::RunnerSlidingReach(
        RReachMotion(AniParamFunc::GetInt(runner.actor, AniParam::ReachMotionDetail)));
}

// The other person's runner

void RunnerMotion::SetMotionByNetwork(const RunnerMotionEvent& packet) {
    if (packet.playerRole != runner.playerRole()) return;
    if (packet.motionType == RMotionType::Remove) return RemoveMotionByTime(packet.playTime);
    bool playsNow = packet.motionType == RMotionType::EventMotion;
    if (playsNow) {
        runnerList.RemoveReserveItem();
        runnerList.currIdx = runnerList.Count();
    }
    AddMotion({packet.motionType, packet.playTime, packet.param, packet.detail});
    if (playsNow) PlayMotion();
}

void RunnerMotion::RemoveMotionByTime(float time) {
    for (int index = 0; index < runnerList.Count(); ++index) {
        if (runnerList[index].playTime <= time) continue;
        runnerList.RemoveReserveItem(index);
        runnerList.currIdx = std::max(runnerList.LastIdx(), 0);
    }
}

// The rewind

void RunnerMotion::RecordMotion() {
    float now = OFFENSE_MANAGER().curTime;
    RMotionInfo* last = runnerList.At(runnerList.currIdx - 1);
    if (last && last->motionType == RMotionType::EventMotion && last->playTime == now) {
        if (IsCast(*last)) last->motionValue = float(AniParamFunc::GetInt(runner.actor, AniParam::nCastType));
        return;
    }
    const Animator* animator = runner.actor->animator();
    if (!animator) return;
    RMotionInfo pose{
        RMotionType::Record, now, animator->stateId().hash, int(animator->normalizedTime() * 100), 0, true};
    runnerList.insert(runnerList.begin() + runnerList.currIdx, pose);
}

void RunnerMotion::RewindMotion(float time) {
    for (int index = runnerList.LastIdx(); index >= 0; --index) {
        RMotionInfo& motion = runnerList[index];
        motion.isPlay = false;
        if (motion.playTime > time) continue;
        runnerList.currIdx = index;
        if (IsCast(motion)) AniParamFunc::SetInt(runner.actor, AniParam::nCastType, int(motion.motionValue));
        return PlayMotion();
    }
}
}  // namespace Tavo::Mechanism
