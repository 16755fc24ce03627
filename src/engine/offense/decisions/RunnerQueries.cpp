// What the defense, the umpires and the match want to know about the runners.
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
bool CountsAs(const RunnerAI& runner, RunnerCountType type) {
    switch (type) {
        case RunnerCountType::normal: return !runner.isBatter();
        case RunnerCountType::alive: return !runner.isBatter() && runner.isAlive();
        case RunnerCountType::alive_include_batter: return runner.isAlive();
        case RunnerCountType::dead: return runner.isOut;
        case RunnerCountType::score: return runner.isScore;
        case RunnerCountType::running: return !runner.isBatter() && runner.isRunning();
    }
    return false;
}

// By how many seconds the ball is ahead of him.
int ChooseCloseTag(float ballAhead) {
    constexpr float shortTag = DDefine::Bang_Bang_Play_Short_Tag_MotionTime;
    constexpr float longTag = DDefine::Bang_Bang_Play_Long_Tag_MotionTime;
    constexpr float late = DDefine::Bang_Bang_Play_Minus_Margin, early = DDefine::Bang_Bang_Play_Plus_Margin;
    constexpr int variants = 3;
    int shortKind = 1 + Chance::field().Int(0, variants), longKind = shortKind + variants;
    if (ballAhead > longTag) return ballAhead - longTag < early ? longKind : 0;
    if (ballAhead > shortTag) return ballAhead - shortTag < early ? shortKind : 0;
    if (longTag - ballAhead < late) return Chance::field().Chance(0.5f) ? longKind : shortKind;
    return shortTag - ballAhead < late ? shortKind : 0;
}
}  // namespace

runnerIndex ConvertPositionToRunnerIndex(E_PLAYER_POSITION position) {
    if (position == ePP_NONE) return runnerIndex::Destroy;
    if (position < ePP_BATTER || position > ePP_RUNNER_3B) return runnerIndex::IndexError;
    return runnerIndex(+position - +ePP_BATTER);
}

int GetRunnerCount(RunnerCountType type) {
    int count = 0;
    for (const RunnerAI* runner : OFFENSE_MANAGER().all()) count += CountsAs(*runner, type);
    return count;
}

BaseRunnerState GetBaseRunnerState() {
    using enum BaseRunnerState;
    constexpr BaseRunnerState byBases[] = {None, Base1B, Base2B, Base1B2B, Base3B, Base1B3B, Base2B3B, BaseFull};
    int bases = 0;
    for (E_PLAYER_POSITION role : runnerRoles)
        if (OFFENSE_MANAGER().GetRunner(role)) bases |= 1 << (+role - +ePP_RUNNER_1B);
    return byBases[bases];
}

bool IsEmptyRunner() { return GetBaseRunnerState() == BaseRunnerState::None; }

bool IsNoRunner_NoBlock() {
    const InfoContainer& info = INFO_CONTAINER();
    return GetRunnerCount(RunnerCountType::alive) == 0 && (info.strikeCount < 2 || info.hitResult == HitResult::Strike);
}

bool IsRunnerOut(E_PLAYER_POSITION position) {
    const RunnerAI* runner = OFFENSE_MANAGER().GetRunner(position);
    return !runner || runner->isOut;
}

bool IsRunnerTurnEnd() {
    if (INFO_CONTAINER().isFoul || INFO_CONTAINER().hitResult == HitResult::BuntOut) return true;
    // It takes the batter a moment to see that the third strike was dropped.
    const RunnerAI* batter = OFFENSE_MANAGER().batter();
    if (INFO_CONTAINER().NotOutSituation && batter && !batter->isOut && batter->currentBase == MBaseType::None)
        return false;
    return std::ranges::none_of(OFFENSE_MANAGER().all(),
                                [](const RunnerAI* runner) { return !runner->isOut && runner->isRunning(); });
}

bool IsDoublePlay() {
    return std::ranges::any_of(OFFENSE_MANAGER().all(),
                               [](const RunnerAI* runner) { return runner->isOut && runner->isForce(); });
}

MBaseType GetFrontRunnerTargetBase() {
    for (MBaseType base = MBaseType::BaseH; base > MBaseType::None; base = PrevBase(base)) {
        const RunnerAI* runner = Instance::GetRunner(OFFENSE_MANAGER().GetRunnerAheadToBase(base));
        if (runner && runner->isAlive()) return base;
    }
    return MBaseType::None;
}

RunnerAI* GetBaseAheadRunner(MBaseType targetBase, bool bJudge) {
    const OffenseManager& offense = OFFENSE_MANAGER();
    if (targetBase == MBaseType::BaseH) return offense.GetRunnerByCurrentTargetBase(targetBase, bJudge);
    if (targetBase < MBaseType::Base1 || targetBase > MBaseType::Base3) return nullptr;
    if (RunnerAI* runner = offense.GetRunner(offense.GetRunnerAheadToBase(targetBase))) return runner;

    RunnerAI* batter = offense.batter();
    if (targetBase != MBaseType::Base1 || INFO_CONTAINER().StealOrHoldOrWildPitch || !batter || batter->isOut)
        return nullptr;
    return batter->runState() == RunDirection::RunTo1B || batter->runState() == RunDirection::OnBatterBox ? batter
                                                                                                          : nullptr;
}

float GetRunnerRemainTime(MBaseType targetBase) {
    const RunnerAI* runner = GetBaseAheadRunner(targetBase);
    if (!runner) return -1;
    return Utility::CalcDistance_ReachTime(runner->GetFootStepPos(), Utility::GetBasePos(targetBase),
                                           CalcRunnerSpeed(runner));
}

void SetRunnerMotionOnThrow(MBaseType targetBase) {
    if (!OFFENSE_MANAGER().IsMyClientControl() || targetBase == INFO_CONTAINER().HoldBase) return;
    RunnerAI* runner = GetBaseAheadRunner(targetBase);
    if (!runner || runner->isBaseReach()) return;
    OFFENSE_MANAGER().SetEnableRun_Throw(runner->playerRole());
    runner->ApplyThrowMotion();
}

BangBangPlay IsBangBangPlayAtHomeTag(MBaseType base, bool throwWide, float remainThrowTime) {
    RunnerAI* runner = base == MBaseType::BaseH && !throwWide ? GetBaseAheadRunner(base) : nullptr;
    if (!runner) return {};
    bool needsATag = runner->isAlive() && !runner->isForce() && runner->runState() == RunDirection::RunToH;
    bool isInStride = runner->GetMoveType() == RMoveType::Linear || runner->curvedMove();
    if (!needsATag || !isInStride || runner->moveRemainTime() <= 0) return {0, runner};
    return {ChooseCloseTag(runner->MoveEndTime() - OFFENSE_MANAGER().curTime - remainThrowTime), runner};
}
}  // namespace Tavo::Mechanism::AIFunc
