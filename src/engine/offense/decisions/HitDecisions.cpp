// What the runners make of a ball as it leaves the bat.
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/OffenseTables.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
using Kind = HITBALL_CATCH_TYPE;

const DHitCatchManager& CatchPlan() { return Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER(); }
bool IsTwoOut() { return OFFENSE_MANAGER().currOutCount == 2; }

void SetBatterWaits(bool waits) {
    if (RunnerAI* batter = OFFENSE_MANAGER().batter()) batter->isJudgeResultWait = waits;
}

void SetAllRunnerRun() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->startBase()));
}

void SetAllRunnerReturnRun(bool forceRun) {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird()) {
        if (runner->currState() == RunnerState::Lead || runner->currState() == RunnerState::OverLead)
            OFFENSE_MANAGER().SetBaseReturnRun_OnLead(*runner);
        else
            OFFENSE_MANAGER().SetBaseRun(runner, runner->startBase(), forceRun);
    }
}

void DecideAgainAtCatch() {
    OFFENSE_MANAGER().SetHitRunningDecisionType(RunnerDecisionType::CatchTime,
                                                Instance::DEFENSE_MANAGER().GetCatchRemainTime());
}

// A foul that nobody goes after.
void OnBallDead(Kind kind) {
    if (IsCaughtInTheAir(kind)) SetBatterWaits(true);
    for (RunnerAI* runner : OFFENSE_MANAGER().onBase()) {
        bool isStealing = runner->isSteal();
        if (isStealing) runner->SetTargetBase(runner->startBase());
        runner->SetRunnerState(isStealing ? RunnerState::MoveStop : RunnerState::Returnbase);
    }
}

// Who was about to break for the next base goes at once.
void CheckState_Common() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBase()) {
        if (!runner->isStealFlagged() || runner->currState() != RunnerState::Steal) continue;
        runner->RemoveReserveState();
        if (!OFFENSE_MANAGER().IsMyClientControl()) continue;
        runner->SetTargetBase(runner->startBase(), true);
        OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->startBase()));
    }
}

void CheckState_Tagup(Kind kind) {
    OffenseManager& offense = OFFENSE_MANAGER();
    offense.isTagupScene = offense.currOutCount <= 1 && IsCaughtInTheAir(kind) && kind != Kind::InfieldLineDrive;
    if (!offense.isTagupScene) return;
    offense.SetEnableRun(false);
    offense.isCatchHold = true;
}

void HitState_InFieldFoulFly() {
    OFFENSE_MANAGER().SetupRunnerMustReturn();
    if (!OFFENSE_MANAGER().IsMyClientControl()) return;
    SetAllRunnerReturnRun(false);
    DecideAgainAtCatch();
}

// They stroll back under a pop-up, and scramble back on a ball that will be caught at once.
void HitState_InFieldFly(Kind kind) {
    OffenseManager& offense = OFFENSE_MANAGER();
    offense.SetupRunnerMustReturn();
    if (IsTwoOut()) {
        SetBatterWaits(true);
        return SetAllRunnerRun();
    }
    offense.isCatchHold = true;
    CheckState_Tagup(kind);
    if (!offense.IsMyClientControl()) return;

    if (kind == Kind::InfieldLineDrive ||
        CatchPlan().Time() <= OffenseConstTBL::GetData(OffenseConst::FastReturnFlyCatchTime))
        SetAllRunnerReturnRun(true);
    else
        for (RunnerAI* runner : offense.onBase()) offense.SetReturnRunner(*runner);
    DecideAgainAtCatch();
}

void HitState_GroundBall() {
    OffenseManager& offense = OFFENSE_MANAGER();
    SetBatterWaits(false);
    for (RunnerAI* runner : offense.onBaseFromThird()) {
        if (IsTwoOut() || IsEnableRunGroundBall(*runner, true))
            offense.SetBaseRun(runner, NextBase(runner->startBase()));
        else
            offense.SetReturnRunner(*runner);
    }
    DecideAgainAtCatch();
}

// The man on third always tags up, the man on second if he can make it. The others go part of the way.
void OnTagUpMove() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird()) {
        if (runner->playerRole() == ePP_RUNNER_3B || IsEnableRunFlyBall(*runner, false))
            runner->SetRunnerState(RunnerState::TagUp);
        else if (IsStealStopState(runner, true))
            runner->SetRunnerState(RunnerState::HalfWay);
    }
}

// They look again when the ball has gone far enough to be read, or just after its catch if that comes first.
void DecideAgainInTheOutfield(bool isHomeRun) {
    constexpr float seesTheCatch = 0.2f;
    auto timeToFly = [](OffenseConst distance) {
        return Instance::BALL_MANAGER().ballPhysics.Calc_Distance_Time(OffenseConstTBL::GetData(distance));
    };
    float readable = timeToFly(OffenseConst::HitExpectDistance);
    float caught = Instance::DEFENSE_MANAGER().GetCatchRemainTime() + seesTheCatch;
    if (caught > 0 && caught < readable)
        return OFFENSE_MANAGER().SetHitRunningDecisionType(RunnerDecisionType::CatchTime, caught);
    OFFENSE_MANAGER().SetHitRunningDecisionType(RunnerDecisionType::BallDistTime,
                                                isHomeRun ? timeToFly(OffenseConst::HomeRunExpectDistance) : readable);
}

void HitState_OutField(Kind kind) {
    bool isHomeRun = INFO_CONTAINER().hitResult == HitResult::Homerun;
    if (isHomeRun || IsOutfieldFly(kind)) {
        CheckState_Tagup(kind);
    } else if (IsOutfieldHit(kind)) {
        OFFENSE_MANAGER().isCatchHold = false;
        SetBatterWaits(false);
    }
    if (!OFFENSE_MANAGER().IsMyClientControl()) return;
    if (INFO_CONTAINER().outCount >= 2) return SetAllRunnerRun();

    DecideAgainInTheOutfield(isHomeRun);
    if (isHomeRun) return;
    if (IsOutfieldFly(kind)) OnTagUpMove();
    if (IsOutfieldHit(kind)) SetAllRunnerRun();
}

void OnFairBall(Kind kind) {
    if (INFO_CONTAINER().IsBigHomeRun()) return SetAllRunnerRun();
    if (INFO_CONTAINER().hitResult == HitResult::Homerun) return HitState_OutField(kind);
    switch (kind) {
        case Kind::None: return;
        case Kind::EasyInfieldFly:
        case Kind::HardInfieldFly:
        case Kind::InfieldLineDrive: return HitState_InFieldFly(kind);
        case Kind::EasyInfieldGround:
        case Kind::HardInfieldGround: return HitState_GroundBall();
        case Kind::InfieldGroundHit: SetBatterWaits(false); return SetAllRunnerRun();
        case Kind::WildPitch: return OnLoseBallRunnerState();
        default: return HitState_OutField(kind);
    }
}
}  // namespace

HITBALL_CATCH_TYPE Decide_Hit_Catch_Type() {
    const DHitCatchManager& plan = CatchPlan();
    if (!plan.SetupDone || !plan.CatchPlayer()) return Kind::HomeRun;
    bool isInfield = plan.CatchPlayer()->isInfielder();
    auto isFarFrom = [&](MBaseType base) {
        return glm::distance(plan.CatchPos(), Utility::GetBasePos(base)) > DDefine::Long_Hit_Dist_From_Base2;
    };
    Kind outfieldHit = isFarFrom(MBaseType::Base2) ? Kind::OutfieldHit_Long : Kind::OutfieldHit_Short;

    using enum DEFENSE_HIT_CATCH_TYPE;
    switch (DEFENSE_HIT_CATCH_TYPE(+plan.CatchType() % +Catch_Fumble)) {
        case Fly_Easy:
            if (isInfield) return Kind::EasyInfieldFly;
            return isFarFrom(MBaseType::BaseH) ? Kind::EasyOutfieldFly_Long : Kind::EasyOutfieldFly_Short;
        case Fly_Tough:
        case Fly_Dynamic: return isInfield ? Kind::HardInfieldFly : Kind::HardOutfieldFly;
        case Fly_Linedrive: return isInfield ? Kind::InfieldLineDrive : Kind::EasyOutfieldFly_Short;
        case Ground_Tough:
        case Ground_Dynamic: return isInfield ? Kind::HardInfieldGround : outfieldHit;
        case Ground_Easy:
        case Ground_Linedrive: return isInfield ? Kind::EasyInfieldGround : outfieldHit;
        default: return Kind::None;
    }
}

HITBALL_CATCH_TYPE Hit_Catch_Type_First_Decision(HITBALL_CATCH_TYPE originalType) {
    const DPlayer* fielder = CatchPlan().CatchPlayer();
    const BallPhysics& ball = Instance::BALL_MANAGER().ballPhysics;
    if (!fielder || ball.GetImpactTime(0) <= 0) return originalType;
    if (originalType == Kind::HardInfieldGround) return Kind::OutfieldHit_Short;  // it looks as if it will get through
    if (!IsOutfieldHit(originalType)) return originalType;
    float toGetThere = Utility::CalcDistance_ReachTime(fielder->FootStepPos(), Flat(ball.GetImpactPosition(0)),
                                                       fielder->Dynamic_Zone_Speed);
    return toGetThere < ball.GetImpactTime(0) ? Kind::HardOutfieldFly : originalType;
}

bool IsInfieldHit() {
    Kind kind = INFO_CONTAINER().hitBallCatchType;
    return !IsOutfieldFly(kind) && !IsOutfieldHit(kind);
}

void OnHitRunnerState(bool bFoul) {
    InfoContainer& info = INFO_CONTAINER();
    Kind kind = info.IsStealState() ? info.hitBallCatchType : info.hitBallCatchType_FirstDecision;
    if (info.isHit && bFoul && !(CatchPlan().SetupDone && CatchPlan().IsFly())) return OnBallDead(kind);
    if (!info.isHit && kind != Kind::WildPitch) return;  // they go back when the catcher has it

    CheckState_Common();
    if (bFoul) return HitState_InFieldFoulFly();
    OnFairBall(kind);
    info.ResetStealInfo();
}

void OnLoseBallRunnerState() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        if (IsEnableRunWildPitch(*runner)) OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->currentBase));
}
}  // namespace Tavo::Mechanism::AIFunc
