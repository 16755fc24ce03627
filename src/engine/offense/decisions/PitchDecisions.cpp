// Leads, steals and pick-offs.
#include "engine/actors/ActorAttribute.h"
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/OffenseTables.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
// He has somewhere to go: the next base is empty, or its runner goes too.
bool CheckFrontRunnerSteal(const RunnerAI& runner) {
    const RunnerAI* ahead = runner.runnerAhead();
    return !ahead || ahead->isStealFlagged();
}

bool IsFeinting(const RunnerAI& runner) { return runner.CheckSecondLead() == RunnerLead::Fake; }

// One who has strayed too far gets back in a time that decides whether he is caught.
float CalcHoldReturnRunSpeed(const RunnerAI& runner) {
    if (!runner.isOverLead()) return CalcRunnerSpeed(&runner);
    float distance = glm::distance(runner.GetFootStepPos(), Utility::GetBasePos(runner.startBase())) -
                     RunnerMotionConstTBL::GetData(RunnerMotionConstType::HoldSlidingCalibDist);
    bool isLate = Chance::run().Value() > runner.GetAttrib(ActorAttributeType::R_Hold_Out_Percentage);
    return distance / DefaultRunnerConstTBL::GetData(isLate ? DefaultRunnerConstType::OverLeadHoldOutReturnTime
                                                            : DefaultRunnerConstType::OverLeadHoldSafeReturnTime);
}

bool IsPickOffBase(MBaseType base) { return base >= MBaseType::Base1 && base <= MBaseType::Base3; }
}  // namespace

void OnEnterPitchAndSteal() {
    OFFENSE_MANAGER().curTime = 0;
    for (RunnerAI* runner : OFFENSE_MANAGER().onBase()) runner->SetRunnerState(RunnerState::Wait, 0, true);
}

void SetAILeadPosition(MBaseType base) {
    if (RunnerAI* runner = OFFENSE_MANAGER().GetRunner(RoleOnBase(base)))
        runner->SetLeadPosition(DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::BaseLeadOffDistance) +
                                runner->GetAttrib(ActorAttributeType::R_AddDist_Lead));
}

void OnPitcherThrowMotionStart(bool bHold) {
    InfoContainer& info = INFO_CONTAINER();
    for (E_PLAYER_POSITION role : {ePP_RUNNER_3B, ePP_RUNNER_2B, ePP_RUNNER_1B}) {
        RunnerAI* runner = OFFENSE_MANAGER().GetRunner(role);
        if (runner && runner->currState() == RunnerState::Wait)
            OFFENSE_MANAGER().SetRunnerStateAtPitcherThrow(*runner, true);
        if (!runner || !CheckFrontRunnerSteal(*runner)) info.SetIsSteal(role, false);
        SetStealState(role, info.GetIsSteal(role), bHold ? info.RunnerHoldDelay : info.GetStealDelayTime(role));
    }
}

void SetStealState(E_PLAYER_POSITION role, bool isSteal, float delayTime) {
    RunnerAI* runner = OFFENSE_MANAGER().GetRunner(role);
    if (!runner || !isSteal) return;
    INFO_CONTAINER().SetStealDelayTime(role, delayTime);
    runner->SetRunnerState(RunnerState::Steal);
}

void FakeStealAction() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        if (!runner->isStealFlagged() && IsFeinting(*runner)) runner->SetRunnerState(RunnerState::Returnbase);
}

bool IsStealStopState(RunnerAI* runner, bool isReturnBase) {
    if (!OFFENSE_MANAGER().IsMyClientControl()) return false;
    if (!runner || !runner->isStealFlagged()) return true;
    if (isReturnBase) OFFENSE_MANAGER().SetBaseRun(runner, runner->currentBase);
    return false;
}

bool IsStealScene() {
    const InfoContainer& info = INFO_CONTAINER();
    return info.outCount != 2 || info.strikeCount != 2 || info.ballCount != 3;
}

void OnThrowEnd() { CheckInningChange() ? OnDugOutMove(false) : SetRunnerLeadReturn(); }

void SetRunnerLeadReturn() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBase())
        if (!runner->isStealFlagged() && !IsFeinting(*runner)) ReturnFromLead(*runner);
}

void ReturnFromLead(RunnerAI& runner) {
    runner.SetRunnerState(runner.isOverLead() ? RunnerState::OverLeadReturn : RunnerState::Returnbase);
}

void OnHold_RunnerSet() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        OFFENSE_MANAGER().SetRunnerStateAtPitcherThrow(*runner, true);
}

void OnHold_RunnerRun() {
    if (IsPickOffBase(INFO_CONTAINER().HoldBase)) OnHold(INFO_CONTAINER().HoldBase);
    if (INFO_CONTAINER().GetIsSteal(ePP_RUNNER_3B) && Instance::GetRunner(ePP_RUNNER_3B)) SetBatterOnHomeSteal();
}

void OnHold(MBaseType targetBase) {
    if (!OFFENSE_MANAGER().IsMyClientControl()) return;
    for (RunnerAI* runner : OFFENSE_MANAGER().onBase()) {
        if (runner->isSteal()) continue;
        if (runner->startBase() != targetBase) {
            ReturnFromLead(*runner);
            continue;
        }
        INFO_CONTAINER().holdRunnerSpeed = CalcHoldReturnRunSpeed(*runner);
        runner->SetRunnerState(RunnerState::Hold);
    }
}

void OnHold_Error() {
    MBaseType holdBase = INFO_CONTAINER().HoldBase;
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        if (!IsPickOffBase(holdBase) || runner->startBase() >= holdBase)
            OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->startBase()));
}

bool IsHoldCatchMiss() {
    const DThrowCatchManager& plan = Instance::DEFENSE_MANAGER().THROW_CATCH_MANAGER();
    return plan.SetupDone && plan.Info.IsHold && plan.Info.IsCatchMiss;
}

bool IsReverseReturnOnHold(const RunnerAI& runner, bool isSteal) {
    if (!isSteal) return false;
    float toGetBack = CalcExpectedRunTime(&runner, runner.GetPosition(), Utility::GetBasePos(runner.startBase())) +
                      DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::Steal_ReverseReturn_Delay) +
                      runner.GetAttrib(ActorAttributeType::R_AddStat_Steal_Return_Delay);
    float untilTag = GetNextBaseDefenseExpectTime(runner.startBase()) + DDefine::General_Throw_Time +
                     DDefine::Default_Tag_Ready_Time;
    float percent = DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::Steal_ReverseReturn_Protage) +
                    runner.GetAttrib(ActorAttributeType::R_AddStat_Steal_Return_Percentage);
    return toGetBack > untilTag && Utility::CheckRandomPer100(Chance::run(), percent);
}
}  // namespace Tavo::Mechanism::AIFunc
