// What a runner does as a state begins, while it lasts, and as it ends.
#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/core/EventManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"
#include "engine/offense/runner/RunnerUtility.h"
#include "engine/offense/running/RunnerMove.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

int RunnerAI::OnEnterState(RunnerState state, bool isForceState) {
    switch (state) {
        case RunnerState::Wait: EnsureLead(); return 1;
        case RunnerState::Lead: return OnEnterLead(isForceState);
        case RunnerState::OverLead: OnEnterOverLead(isForceState); return 0;
        case RunnerState::Steal: Aim(NextBase(startBase())); return 0;
        case RunnerState::Returnbase:
        case RunnerState::OverLeadReturn:
            INFO_CONTAINER().SetStealDelayTime(playerRole(), 0);
            Aim(startBase());
            return state == RunnerState::Returnbase ? +CheckSecondLead() : 0;
        case RunnerState::Hold: return OnEnterHold();
        case RunnerState::Run: OnEnterRun(); return 0;
        case RunnerState::HalfWay: SetTargetBase(NextBase(currentBase)); return 0;
        case RunnerState::HalfWayReturn: Aim(startBase()); return 0;
        case RunnerState::Reach: OnEnterReach(); return 0;
        case RunnerState::Turn:
            if (prevState() == RunnerState::Returnbase) LookAt(Utility::GetBasePos(NextBase(startBase())));
            move->OverRun = false;
            return 0;
        case RunnerState::MoveStop:
            ClearBaseInfo(startBase());
            LookAt(Utility::GetBasePos(NextBase(startBase())));
            return 0;
        case RunnerState::TagUp: Aim(currentBase); return 1;
        case RunnerState::MoveDugOut:
            if (isBatter()) AIFunc::SwitchBatterToRunnerParts();
            LookAt(Utility::GetRunnerDugOutPos(actor->isHomeTeam, targetBase));
            return actor->isHomeTeam;
        default: return 0;
    }
}

void RunnerAI::OnUpdateState() {
    switch (currState()) {
        case RunnerState::Wait:
            if (!isBatter() && OFFENSE_MANAGER().curTime > curState()->exitTime)
                OFFENSE_MANAGER().SetRunnerStateAtPitcherThrow(*this, false);
            break;
        case RunnerState::Lead:
            if (isOverLead()) SetRunnerState(RunnerState::OverLead);
            break;
        case RunnerState::Run: CheckOverrun(); break;
        case RunnerState::Reach: TryForMore(); break;
        default: break;
    }
}

// A lead that is cut short is completed at once.
void RunnerAI::OnExitState(RunnerState state) {
    if (state == RunnerState::Wait) {
        AniParamFunc::SetBool(actor, AniParam::LeadEnd, true);
        StandAtLead();
    }
    bool wasLeading = state == RunnerState::OverLead || (state == RunnerState::Lead && !isOverLead());
    if (wasLeading && move->isSidestepping()) SetPosition(move->GetEndPos());
}

int RunnerAI::OnEnterLead(bool isForceState) {
    EnsureLead();
    RunnerLead lead = CheckSecondLead();
    if (isForceState || INFO_CONTAINER().HoldBase == startBase()) StandAtLead(SecondLeadDistance(lead));
    return +lead;
}

void RunnerAI::OnEnterOverLead(bool isForceState) {
    INFO_CONTAINER().SetRunnerOverLead(playerRole(), true);
    EnsureLead();
    runnerMotion->SetEventMotion(RunnerState::OverLead, 0, false);
    if (isForceState || INFO_CONTAINER().HoldBase == startBase())
        StandAtLead(DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::RunnerOverLeadDist));
}

int RunnerAI::OnEnterHold() {
    Aim(startBase());
    Vec3 base = Utility::GetBasePos(startBase());
    LookAt(base);
    if (isOverLead()) return +RReachMotion::HoldSlidingReturn;
    return +RunnerUtility::CalcHoldReturnType(glm::distance(GetFootStepPos(), base) / AIFunc::CalcRunnerSpeed(this));
}

void RunnerAI::OnEnterRun() {
    aiOverrunCheck = true;
    INFO_CONTAINER().SetStealDelayTime(playerRole(), 0);
    // Who follows a stealer is stealing too.
    if (isAdvance() && OFFENSE_MANAGER().isStealScene() && targetBase == NextBase(startBase()))
        INFO_CONTAINER().SetIsSteal(playerRole(), true);
    AniParamFunc::SetBool(actor, AniParam::Advance, isAdvance());
}

// Arriving

void RunnerAI::OnEnterReach() {
    runnerMotion->CheckPlayedReachMotion();
    if (isAlive()) Instance::EVENT_MANAGER().OnEvent_Defense(DEFENSE_EVENT_TYPE::RunnerArrive, +targetBase);
    if (targetBase == MBaseType::BaseH && runnerMotion->RunnerSlidingReach()) AIFunc::SetBatterSafeSign_WildPitch();
    if (!OFFENSE_MANAGER().IsMyClientControl()) return OnEnterReach_ByPacket();
    if (AIFunc::CheckValidBaseReach(isForce(), isOut)) return PullUp();

    TouchBase();
    if (RunOnFromBase()) return;
    PullUp();
    Aim(currentBase);
    if (currentBase <= MBaseType::Base3) OFFENSE_MANAGER().ForceBackRun_PrevRunner(playerRole(), currentBase);
}

void RunnerAI::OnEnterReach_ByPacket() {
    if (isOut) return;  // or his way to the base would be booked as a hit, a steal or a run
    TouchBase();
    if (targetBase < reserveBase) SetTargetBase(reserveBase);
}

void RunnerAI::TouchBase() {
    isEnableRun = true;
    currentBase = targetBase;
    if (isMustReturn && targetBase == startBase()) isJudgeResultWait = isMustReturn = false;
    AIFunc::IsValidBaseReach(*this);
}

// He rounds the base if he still dares to, or goes back to touch the one before.
bool RunnerAI::RunOnFromBase() {
    bool meansToGoOn = targetBase < reserveBase;
    move->OverRun = meansToGoOn && !AIFunc::IsOverrunCancel(*this, reserveBase);
    bool mustRetouch = !meansToGoOn && isMustReturn && currentBase == NextBase(NextBase(startBase()));
    if (!move->OverRun && !mustRetouch) return false;

    runnerMotion->ClearReserveMotion();
    SetTargetBase(mustRetouch ? NextBase(startBase()) : NextBase(currentBase));
    // Dated back, so that the other person's runner enters it at once wherever his clock is.
    SetRunnerState(RunnerState::Run, curState()->enterTime);
    return true;
}

// He had meant to run on, and so has no motion to stop with.
void RunnerAI::PullUp() {
    if (prevState() != RunnerState::Run || !runnerMotion->ReachMotionCheckAtReach()) return;
    runnerMotion->PlayForceReachMotion(currentBase);
    SendPacket();
}

// Shortly before a base he decides whether to round it: once, unless the ball lies loose.
void RunnerAI::CheckOverrun() {
    constexpr float secondsBeforeBase = 1, secondsBeforeMotion = 0.5f;
    if (move->MoveEnd() || !OFFENSE_MANAGER().IsMyClientControl()) return;
    if (runState() > RunDirection::RunTo3B || reserveBase == NextBase(targetBase)) return;
    if (INFO_CONTAINER().outCount > 2) {
        if (isAlive()) ReserveOverrun();
        return;
    }
    if (!(aiOverrunCheck || AIFunc::IsBallLoose()) || !AIFunc::IsEnableAIRunCheck()) return;
    bool isNearBase = moveRemainTime() < secondsBeforeBase && motionRemainTime() < secondsBeforeMotion;
    if (!isNearBase && !overrunCheckForce) return;

    if (!AIFunc::CheckNextBase(*this)) return OFFENSE_MANAGER().SetOverrunCheckHurry(playerRole());
    if (AIFunc::IsEnableRunDefault(*this)) ReserveOverrun();
    aiOverrunCheck = false;
}

// He has stopped at a base because the ball was as good as held, and now it lies on the grass.
void RunnerAI::TryForMore() {
    if (isOut || currentBase <= startBase() || currentBase >= MBaseType::BaseH) return;
    if (AIFunc::IsBallLoose() && AIFunc::IsEnableAIRunCheck() && AIFunc::IsEnableRunDefault(*this))
        OFFENSE_MANAGER().SetBaseRun(this, NextBase(currentBase));
}

void RunnerAI::ReserveOverrun() {
    SetNextBase(NextBase(targetBase));
    runnerMotion->ClearReserveMotion();
}
}  // namespace Tavo::Mechanism
