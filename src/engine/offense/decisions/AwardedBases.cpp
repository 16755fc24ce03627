// Bases that are given, not won, and the end of the turn.
#include "engine/actors/Actor.h"
#include "engine/actors/AdditionalObjectManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
// The batter and everybody whom he crowds off a base, whether or not they were stealing it.
bool IsPushedOn(const RunnerAI& runner) {
    for (E_PLAYER_POSITION behind : runnerRoles)
        if (behind < runner.playerRole() && !Instance::GetRunner(behind)) return false;
    return true;
}

bool IsInMidSteal(const RunnerAI& runner) { return runner.isStealFlagged() && runner.currState() == RunnerState::Run; }

void AwardNextBase(RunnerAI& runner) {
    if (!runner.isBatter())
        runner.SetRunnerState(IsInMidSteal(runner) ? RunnerState::MoveStop : RunnerState::Returnbase);
    runner.SetTargetBase(NextBase(runner.startBase()));
    runner.isScore = runner.playerRole() == ePP_RUNNER_3B;
}
}  // namespace

void OnBaseOnBalls() {
    for (RunnerAI* runner : OFFENSE_MANAGER().allFromThird())
        if (IsPushedOn(*runner)) AwardNextBase(*runner);
}

// Unlike a walk it kills the ball, and with it a steal.
void OnHitByPitch() {
    for (RunnerAI* runner : OFFENSE_MANAGER().allFromThird()) {
        if (IsPushedOn(*runner)) {
            AwardNextBase(*runner);
        } else if (runner->isSteal()) {
            runner->SetTargetBase(runner->startBase(), true);
            if (IsInMidSteal(*runner)) runner->SetRunnerState(RunnerState::MoveStop);
        }
    }
}

void OnNotOutRunnerState() {
    if (OFFENSE_MANAGER().currOutCount != 2) return;
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird())
        if (runner->isForce()) OFFENSE_MANAGER().SetBaseRun(runner, NextBase(runner->currentBase));
}

void OnGroundDouble() {
    for (RunnerAI* runner : OFFENSE_MANAGER().allFromThird()) {
        runner->ClearBaseInfo(std::min(NextBase(NextBase(runner->startBase())), MBaseType::BaseH));
        runner->isScore = runner->currentBase == MBaseType::BaseH;
    }
}

void OnHomerun() {
    for (RunnerAI* runner : OFFENSE_MANAGER().allFromThird()) {
        runner->Reset();  // the way home is a ceremony, not a run
        if (!runner->isBatter()) {
            runner->SetActive(false);
            runner->ClearBaseInfo(MBaseType::BaseH);
        }
        runner->isScore = true;
    }
}

void OnHitHomerun() {
    for (RunnerAI* runner : OFFENSE_MANAGER().onBaseFromThird()) {
        bool comesHome = runner->playerRole() == ePP_RUNNER_3B;
        if (runner->runnerMotion)
            runner->runnerMotion->ChangeReachMotion(
                comesHome ? RReachMotion::HomeBaseHammering : RReachMotion::Base23Normal, runner->MoveEndTime());
    }
}

// From third down, so that each moves into a role that has been left.
void OnTurnEnd() {
    for (RunnerAI* runner : OFFENSE_MANAGER().allFromThird()) {
        if (INFO_CONTAINER().outCount < 3) {
            bool leaves = runner->isOut || runner->targetBase == MBaseType::BaseH;
            if (leaves) runner->SetActive(false);
            OFFENSE_MANAGER().RefreshRunnerRole(runner->playerRole(),
                                                leaves ? ePP_NONE : RoleOnBase(runner->targetBase));
            if (leaves) continue;
        }
        runner->actor->SwitchPartsRole();
    }
}

bool CheckInningChange() {
    const InfoContainer& info = INFO_CONTAINER();
    return info.outCount > 2 || (info.outCount == 2 && info.hitResult == HitResult::StrikeOut);
}

void OnDugOutMove(bool batter) {
    OffenseManager& offense = OFFENSE_MANAGER();
    Instance::ADDITIONAL_OBJECT_MANAGER().Flush();
    if (batter) SwitchBatterToRunnerParts();
    for (RunnerAI* runner : batter ? offense.all() : offense.onBase()) {
        if (offense.IsMyClientControl())
            runner->SetRunnerState(RunnerState::MoveDugOut, offense.curTime);
        else
            runner->SetStateForce_Recv(RunnerState::MoveDugOut);
    }
}

void ReactiveCapAndHelmet() {
    for (int role = +ePP_P; role <= +ePP_RUNNER_2B; ++role)
        if (Actor* actor = Instance::GetActor(E_PLAYER_POSITION(role))) actor->ReActiveCapAndHelmet();
}

void SwitchBatterToRunnerParts() {
    if (RunnerAI* batter = OFFENSE_MANAGER().batter()) batter->actor->SwitchBatter2RunnerParts();
}
}  // namespace Tavo::Mechanism::AIFunc
