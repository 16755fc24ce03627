// May a runner go? He races the ball in his head, and keeps off the bases of his team-mates.
#include "engine/actors/ActorAttribute.h"
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/OffenseTables.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
float RunTimeTo(const RunnerAI& runner, MBaseType base, bool isNextBase = false) {
    return CalcExpectedRunTime(&runner, runner.GetPosition(), Utility::GetBasePos(base), isNextBase);
}

bool BeatsTheBall(const RunnerAI& runner, MBaseType base, float runTime) {
    return runTime < Utility::GetDefenseExpectTimeFromNow(base, runner.isForce());
}

// To the base after his start base, with the daring that he has on such a ball.
bool WinsRace(const RunnerAI& runner, float runTime, ActorAttributeType daring) {
    return BeatsTheBall(runner, NextBase(runner.startBase()), runTime - runner.GetAttrib(daring));
}

// He must go on a grounder, or the double play ends the inning with him still on third.
bool IsOnThirdOfFirstAndThird(const RunnerAI& runner) {
    return runner.playerRole() == ePP_RUNNER_3B && GetBaseRunnerState() == BaseRunnerState::Base1B3B;
}

// Nobody rounds a base on a ball that is, or may yet be, caught or cleanly fielded.
bool IsEnableOverrun_HitBallType() {
    if (INFO_CONTAINER().outCount == 2) return true;
    using enum HITBALL_CATCH_TYPE;
    switch (INFO_CONTAINER().hitBallCatchType) {
        case HardInfieldFly:
        case HardOutfieldFly:
        case HardInfieldGround: return Utility::HitballCatchFail() || Instance::BALL_MANAGER().ballPhysics.IsImpacted;
        case InfieldGroundHit:
        case OutfieldHit_Short:
        case OutfieldHit_Long: return true;
        default: return false;
    }
}

bool Verify_on_groundball(const RunnerAI& runner, bool isHitTime) {
    if (runner.playerRole() == ePP_RUNNER_1B) return true;
    if (!isHitTime) return false;
    if (const RunnerAI* ahead = runner.runnerAhead()) return ahead->isRunningOn();
    float spare = GetNextBaseDefenseExpectTime(runner.currentBase) - RunTimeTo(runner, runner.targetBase);
    return spare > OffenseConstTBL::GetData(OffenseConst::GroundBallEnableTime);
}

bool IsTagUpScene(const RunnerAI& runner, bool nextRunnerCheck) {
    const InfoContainer& info = INFO_CONTAINER();
    if (runner.startBase() < MBaseType::Base2 || info.isFoul) return false;
    bool isDeep = info.hitBallCatchType == HITBALL_CATCH_TYPE::EasyOutfieldFly_Long ||
                  info.hitBallCatchType == HITBALL_CATCH_TYPE::HardOutfieldFly;
    return isDeep && (nextRunnerCheck || runner.isBaseReach());
}

// Whether turning back is still a choice.
bool Verify_on_throw(const RunnerAI& runner) {
    const OffenseManager& offense = OFFENSE_MANAGER();
    if (runner.targetBase == MBaseType::Base1 || runner.isForce() || runner.isBaseReach() || runner.isSteal())
        return false;
    if (offense.isTagupScene || offense.currOutCount == 2) return false;
    if (offense.currOutCount == 1 && IsOnThirdOfFirstAndThird(runner)) return false;
    if (INFO_CONTAINER().outCount == 2 && runner.targetBase == NextBase(runner.startBase())) return false;
    Vec3 next = Utility::GetBasePos(NextBase(runner.currentBase));
    float pointOfNoReturn = OffenseConstTBL::GetData(OffenseConst::ReturnRunPreventPercent) *
                            glm::distance(Utility::GetBasePos(runner.currentBase), next);
    return glm::distance(runner.GetPosition(), next) >= pointOfNoReturn;
}

// One of them is going back to the base that the other is coming to.
bool MeetAtABase(const RunnerAI& coming, const RunnerAI& returning) {
    for (MBaseType base : {MBaseType::Base2, MBaseType::Base3})
        if (coming.runState() == RunningTo(base) && returning.runState() == ReturningTo(base)) return true;
    return false;
}

// Who had gone back under a fly and sets out again when it is dropped has the batter on his heels.
bool IsWellAhead(const RunnerAI& ahead, const RunnerAI& runner, MBaseType next) {
    constexpr float headStart = 1;  // in seconds, at the next base
    float distance = glm::distance(Utility::GetBasePos(runner.targetBase), Utility::GetBasePos(next));
    return ahead.MoveEndTime() + headStart < runner.MoveEndTime() + distance / CalcRunnerSpeed(&runner);
}

bool MayAdvance(RunnerAI& runner, MBaseType base, const RunnerAI* other) {
    const InfoContainer& info = INFO_CONTAINER();
    if (info.GetStealDelayTime(runner.playerRole()) > 0 || info.isFoul || base == runner.targetBase) return false;
    if ((runner.isBatter() && runner.isJudgeResultWait) || !runner.isEnableRun) return false;
    if (other) {
        if (base == MBaseType::BaseH) return true;
        if (!CheckNextBase(runner)) return false;
        if (other->runState() == StandingOn(base)) return runner.isBatter() && base == MBaseType::Base1;
        if (MeetAtABase(runner, *other)) return false;
    }
    runner.isMustReturn = false;
    return true;
}

bool MayReturn(const RunnerAI& runner, const RunnerAI* heading, const RunnerAI* other) {
    if ((runner.isForce() && !runner.isMustReturn) || runner.isSteal()) return false;
    if (heading && !heading->isOut && !(heading->isBatter() && heading->isJudgeResultWait)) return false;
    if (!other || other->isOut) return true;
    return runner.runState() != other->runState() &&
           std::min(other->currentBase, other->targetBase) != runner.currentBase &&
           other->runState() != StandingOn(runner.currentBase) && !MeetAtABase(*other, runner);
}
}  // namespace

bool IsEnableUseAI() { return OFFENSE_MANAGER().IsAIControl() || OFFENSE_MANAGER().IsReplayRecording(); }
bool IsEnableAIRunCheck() { return IsEnableUseAI() && !OFFENSE_MANAGER().isTagupScene; }

// A fielder who bobbles the ball has it back too soon.
bool IsBallLoose() {
    const DefenseManager& defense = Instance::DEFENSE_MANAGER();
    return INFO_CONTAINER().isHit && defense.LOSE_BALL_CATCH_MANAGER().isRunning() &&
           (Utility::HitballCatchFail() || defense.THROW_CATCH_MANAGER().Info.IsCatchMiss);
}

bool IsEnableRunDefault(RunnerAI& runner) {
    if (INFO_CONTAINER().hitResult == HitResult::Homerun) return false;
    MBaseType target = runner.targetBase, next = NextBase(target);
    if (next > MBaseType::BaseH || !IsEnableRun2TargetBase(runner.playerRole(), next, true) ||
        !IsEnableOverrun_HitBallType()) {
        OFFENSE_MANAGER().ForceBackRun_PrevRunner(runner.playerRole(), target);
        return false;
    }
    float runTime = RunTimeTo(runner, target) +
                    CalcExpectedRunTime(&runner, Utility::GetBasePos(target), Utility::GetBasePos(next), true);
    return BeatsTheBall(runner, next, runTime - runner.GetAttrib(ActorAttributeType::R_AddRun_Normal));
}

bool IsEnableRunOnReach(const RunnerAI& runner) {
    if (INFO_CONTAINER().hitResult == HitResult::Homerun) return true;
    // At his first base he only looks whether the ball is coming there. Further on it is a race for the next, as it is
    // for a batter who rounds first: from right field a throw to first is short.
    bool isFirstBase = runner.currentBase == NextBase(runner.startBase());
    bool isRace = !isFirstBase || (runner.isBatter() && runner.curvedMove()) || IsBallLoose();
    MBaseType base = isRace ? NextBase(runner.currentBase) : runner.currentBase;
    float caution = runner.GetAttrib(ActorAttributeType::R_AddRun_Normal);
    if (isRace && INFO_CONTAINER().hitBallCatchType == HITBALL_CATCH_TYPE::OutfieldHit_Long)
        caution -= OffenseConstTBL::GetData(OffenseConst::RoundingRisk);
    return BeatsTheBall(runner, base, RunTimeTo(runner, base, true) + caution);
}

bool IsEnableRunGroundBall(const RunnerAI& runner, bool isHitTime) {
    if (runner.isForce() || runner.isStealFlagged()) return true;
    if (INFO_CONTAINER().outCount >= 1 && IsOnThirdOfFirstAndThird(runner)) return true;
    return IsEnableUseAI() && Verify_on_groundball(runner, isHitTime) &&
           WinsRace(runner, RunTimeTo(runner, NextBase(runner.startBase())), ActorAttributeType::R_AddTime_Groundball);
}

bool IsEnableRunWildPitch(const RunnerAI& runner) {
    if (runner.isSteal()) return true;
    float runTime = RunTimeTo(runner, NextBase(runner.currentBase));
    const RunnerAI* ahead = runner.runnerAhead();
    bool isOpen = ahead ? ahead->runState() == RunningTo(NextBase(ahead->currentBase))
                        : runTime < GetNextBaseDefenseExpectTime(runner.currentBase);
    return isOpen && WinsRace(runner, runTime, ActorAttributeType::R_AddTime_Groundball);
}

bool IsEnableRunFlyBall(const RunnerAI& runner, bool isNextRunner) {
    if (!IsEnableUseAI() || !IsTagUpScene(runner, isNextRunner)) return false;
    float runTime = RunTimeTo(runner, NextBase(runner.startBase()));
    if (runTime >= GetNextBaseDefenseExpectTime(runner.startBase())) return false;
    if (const RunnerAI* ahead = runner.runnerAhead(); ahead && !IsEnableRunFlyBall(*ahead, true)) return false;
    return WinsRace(runner, runTime, ActorAttributeType::R_AddTime_Flyball);
}

bool IsEnableRunThrow(RunnerAI& runner) {
    if (!IsEnableUseAI() || !Verify_on_throw(runner)) return false;
    if (GetNextBaseDefenseExpectTime(runner.currentBase) < RunTimeTo(runner, NextBase(runner.currentBase))) {
        runner.SetTargetBase(runner.currentBase);
        OFFENSE_MANAGER().ForceBackRun_PrevRunner(runner.playerRole(), runner.currentBase);
    }
    return true;
}

// Who is on his way to the base that a throw has just left for.
void TurnBackFromThrow(MBaseType targetBase) {
    RunnerAI* runner = GetBaseAheadRunner(targetBase);
    if (!runner || !runner->isAdvance() || !IsEnableRunThrow(*runner) || runner->targetBase > runner->currentBase)
        return;
    OFFENSE_MANAGER().SetBaseRun(runner, runner->currentBase, true);
}

// The base after his target is free, or the man in front of him will have left it by the time he gets there. Nobody
// runs past that man, however far the others are.
bool CheckNextBase(const RunnerAI& runner) {
    MBaseType next = NextBase(runner.targetBase);
    if (next >= MBaseType::BaseH) return true;
    const RunnerAI* ahead = OFFENSE_MANAGER().NextAhead(runner.playerRole());
    if (!ahead || ahead->targetBase > next) return true;
    return IsEnableUseAI() && ahead->isAdvance() && ahead->reserveBase > next && IsWellAhead(*ahead, runner, next);
}

bool IsOverrunCancel(const RunnerAI& runner, MBaseType nextBase) {
    if (INFO_CONTAINER().outCount > 2) return false;
    if (IsEnableUseAI() && !IsEnableRunOnReach(runner) && !runner.isMustReturn) return true;
    const RunnerAI* other = Instance::GetRunner(OFFENSE_MANAGER().GetRunnerAheadToBase(nextBase));
    return other && !other->isAdvance();
}

bool IsEnableRun2TargetBase(E_PLAYER_POSITION position, MBaseType targetBase, bool bAdvance) {
    const OffenseManager& offense = OFFENSE_MANAGER();
    RunnerAI* runner = offense.GetRunner(position);
    if (!runner) return true;
    const RunnerAI* heading = offense.GetRunner(offense.GetRunnerAheadToBase(targetBase));
    const RunnerAI* other = heading ? heading : offense.GetRunner(offense.GetOnBaseRunner(targetBase, true));
    return bAdvance ? MayAdvance(*runner, targetBase, other) : MayReturn(*runner, heading, other);
}
}  // namespace Tavo::Mechanism::AIFunc
