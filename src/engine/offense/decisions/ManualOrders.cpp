// The user's base buttons.
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/bases/DTagManager.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
float DistanceToNextBase(const RunnerAI& runner) {
    return glm::distance(runner.GetPosition(), Utility::GetBasePos(NextBase(runner.currentBase)));
}

bool IsBeingTaggedAt(MBaseType base) {
    const DTagManager& tag = Instance::DEFENSE_MANAGER().TAG_MANAGER();
    return tag.isRunning() && tag.Info.Base == base;
}

// The one who has stood on that base all along, or else the one who is coming to it.
RunnerAI* WhoWouldLeave(MBaseType base) {
    const OffenseManager& offense = OFFENSE_MANAGER();
    RunnerAI* owner = base > MBaseType::None ? offense.GetRunner(RoleOnBase(base)) : nullptr;
    if (owner && owner->isAlive() && owner->runState() == StandingOn(base)) return owner;
    RunnerAI* coming = offense.GetRunner(offense.GetRunnerAheadToBase(base));
    return coming ? coming : offense.GetRunner(offense.GetOnBaseRunner(base, false));
}

RunnerAI* WhoAdvances(MBaseType targetBase) {
    if (targetBase == MBaseType::Base1) return nullptr;  // only the pitch makes a runner of the batter
    MBaseType before = PrevBase(targetBase);
    RunnerAI* runner = WhoWouldLeave(before);
    if (OFFENSE_MANAGER().isCatchHold || !runner || runner->isOut || runner->runState() == RunDirection::OnBaseH)
        return nullptr;
    if (!runner->isEnableRun || runner->isMustReturn || IsBeingTaggedAt(runner->currentBase)) return nullptr;

    bool isAboutToArrive =
        runner->currState() == RunnerState::Run && runner->runState() == RunningTo(before) &&
        DistanceToNextBase(*runner) < DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::Advance_Input_Length);
    if (!isAboutToArrive && runner->runState() != StandingOn(before)) return nullptr;
    return IsEnableRun2TargetBase(runner->playerRole(), targetBase, true) ? runner : nullptr;
}

RunnerAI* WhoReturns(MBaseType targetBase) {
    RunnerAI* runner = Instance::GetRunner(OFFENSE_MANAGER().GetOnBaseRunner(targetBase, false));
    if (!runner || !runner->isAlive()) return nullptr;
    if (DistanceToNextBase(*runner) <= DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::ReturnInputLength))
        return nullptr;

    RunnerState state = runner->currState();
    if (state == RunnerState::HalfWay) return runner;
    const bool isOnHisWay = runner->targetBase == targetBase;
    if ((state != RunnerState::Run && state != RunnerState::MoveStop) || isOnHisWay) return nullptr;
    return IsEnableRun2TargetBase(runner->playerRole(), targetBase, false) ? runner : nullptr;
}

RunnerAI* WhoObeys(MBaseType targetBase, bool isAdvance) {
    if (INFO_CONTAINER().outCount >= 3) return nullptr;
    return isAdvance ? WhoAdvances(targetBase) : WhoReturns(targetBase);
}
}  // namespace

bool WouldRunManual(MBaseType targetBase, bool isAdvance) { return WhoObeys(targetBase, isAdvance); }

bool IsBoundFor(const RunnerAI& runner, MBaseType base) {
    return runner.isAlive() && runner.currState() == RunnerState::Run && runner.isAdvance() &&
           runner.currentBase < base && runner.reserveBase >= base;
}

RunnerAI* WhoIsNextTo(MBaseType targetBase) {
    const InfoContainer& info = INFO_CONTAINER();
    const bool isOver = info.outCount >= 3 || info.isFoul;  // nobody takes a base on a foul, caught or not
    RunnerAI* runner = isOver ? nullptr : WhoWouldLeave(PrevBase(targetBase));
    if (!runner || !runner->isAlive() || runner->isMustReturn || IsBoundFor(*runner, targetBase)) return nullptr;
    const bool isWalked = runner->isBatter() && info.hitResult == HitResult::Balls;  // he takes first, and no more
    return isWalked ? nullptr : runner;
}

void IsEnableRunManual(MBaseType targetBase, bool isAdvance) {
    RunnerAI* runner = WhoObeys(targetBase, isAdvance);
    if (!runner) return;
    runner->isHeldByUser = !isAdvance;
    if (!isAdvance && runner->currState() == RunnerState::HalfWay)
        return runner->SetRunnerState(RunnerState::HalfWayReturn);
    OFFENSE_MANAGER().SetBaseRun(runner, targetBase);
}
}  // namespace Tavo::Mechanism::AIFunc
