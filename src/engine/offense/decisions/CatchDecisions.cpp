// The runners' second looks at a batted ball: when it can be read, and when it is caught or dropped.
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
bool HasLeftTheBox(const RunnerAI& runner) {
    return runner.runState() != RunDirection::None && runner.runState() != RunDirection::OnBatterBox;
}

// Whoever hasn't got a base out of this ball yet goes now, unless the user has sent him back to one that he may keep.
void SetAllRunnerAdvance(bool turnsAround = false) {
    for (RunnerAI* runner : OFFENSE_MANAGER().allFromThird()) {
        if (runner->isHeldByUser && !runner->IsForcedFromBehind()) continue;
        if (runner->currentBase != runner->startBase() || (runner->isBatter() && !HasLeftTheBox(*runner))) continue;
        bool isGoingBack = runner->currState() == RunnerState::Run && !runner->isAdvance();
        OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->currentBase), turnsAround && isGoingBack);
    }
}

void SendBack(RunnerAI& runner) {
    if (runner.currState() == RunnerState::HalfWay)
        runner.SetRunnerState(RunnerState::HalfWayReturn);
    else
        OFFENSE_MANAGER().SetBaseRun(&runner, runner.startBase());
}

// For one who has passed a base under a fly. From two bases away there is no coming back.
bool SendBackFromBeyond(RunnerAI& runner) {
    if (runner.currentBase <= runner.startBase()) return false;
    if (runner.currentBase > NextBase(runner.startBase())) {
        runner.SetOut(true);
    } else {
        runner.SetNextBase(runner.startBase());
        OFFENSE_MANAGER().SetBaseRun(&runner, runner.startBase());
    }
    return true;
}

void SendOn(RunnerAI& runner) {
    runner.isJudgeResultWait = runner.isMustReturn = false;
    OFFENSE_MANAGER().SetBaseRun(&runner, NextBase(runner.startBase()));
}

void Expect_FlyBall() {
    OffenseManager& offense = OFFENSE_MANAGER();
    if (!offense.IsMyClientControl()) return;
    if (offense.currOutCount > 1) return SetAllRunnerAdvance();

    offense.isCatchHold = true;
    for (RunnerAI* runner : offense.onBaseFromThird()) {
        runner->isJudgeResultWait = true;
        if (!SendBackFromBeyond(*runner) && !runner->isBaseReach()) SendBack(*runner);
    }
    // It may have been caught a moment ago.
    float untilCatch = std::max(Instance::DEFENSE_MANAGER().GetCatchRemainTime(), 0.0f);
    offense.SetHitRunningDecisionType(RunnerDecisionType::CatchTime, untilCatch);
}

void LetThemRun() {
    OFFENSE_MANAGER().SetEnableRun(true);
    OFFENSE_MANAGER().isCatchHold = false;
}

// The batter's arrival counts after all, and with two outs he may be good for another base.
void OnCatchFailed() {
    OffenseManager& offense = OFFENSE_MANAGER();
    offense.isTagupScene = false;
    RunnerAI* batter = offense.batter();
    if (!batter) return;
    batter->isJudgeResultWait = false;
    if (!INFO_CONTAINER().isFoul && !batter->isOut) IsValidBaseReach(*batter);
    if (offense.currOutCount == 2 && IsEnableUseAI() && !batter->isAdvance() && IsEnableRunDefault(*batter))
        offense.SetBaseRun(batter, NextBase(batter->currentBase));
}

void CatchState_OutFieldFly(bool bSuccess) {
    OffenseManager& offense = OFFENSE_MANAGER();
    offense.SetupRunnerMustReturn();
    if (!offense.IsMyClientControl() || INFO_CONTAINER().outCount > 2) return;
    for (RunnerAI* runner : offense.onBaseFromThird()) {
        runner->isJudgeResultWait = true;
        bool hasTagged = runner->currState() == RunnerState::TagUp || runner->currState() == RunnerState::Reach;
        if (!bSuccess)
            IsEnableRunGroundBall(*runner, false) || IsEnableRunFlyBall(*runner, false) ? SendOn(*runner)
                                                                                        : SendBack(*runner);
        else if (SendBackFromBeyond(*runner))
            continue;
        else if (!hasTagged)
            SendBack(*runner);
        else if (IsEnableRunFlyBall(*runner, false))
            SendOn(*runner);
    }
}

void CatchState_GroundBall() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        if (IsEnableRunGroundBall(*runner, false)) OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->startBase()));
}
}  // namespace

void OnExpectRunnerState() {
    HITBALL_CATCH_TYPE kind = INFO_CONTAINER().hitBallCatchType;
    if (IsOutfieldFly(kind)) return Expect_FlyBall();
    if (IsOutfieldHit(kind)) {
        OFFENSE_MANAGER().isTagupScene = false;
        LetThemRun();
    }
    if ((IsOutfieldHit(kind) || kind == HITBALL_CATCH_TYPE::HomeRun) && !INFO_CONTAINER().IsBigHomeRun())
        SetAllRunnerAdvance();
}

void OnCatchRunnerState(bool bSuccess) {
    LetThemRun();
    if (!bSuccess) OnCatchFailed();

    bool goesOn = INFO_CONTAINER().outCount <= 2;
    using enum HITBALL_CATCH_TYPE;
    switch (INFO_CONTAINER().hitBallCatchType) {
        case EasyInfieldFly:
        case HardInfieldFly:
        case InfieldLineDrive:
            if (bSuccess && goesOn)
                for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird()) SendBack(*runner);
            break;
        case EasyOutfieldFly_Short:
        case EasyOutfieldFly_Long:
        case HardOutfieldFly: CatchState_OutFieldFly(bSuccess); break;
        case EasyInfieldGround:
        case HardInfieldGround:
        case WildPitch:
            if (!bSuccess && goesOn) CatchState_GroundBall();
            break;
        case OutfieldHit_Short:
        case OutfieldHit_Long:
        case HomeRun: SetAllRunnerAdvance(!bSuccess); break;
        default: break;
    }
}
}  // namespace Tavo::Mechanism::AIFunc
