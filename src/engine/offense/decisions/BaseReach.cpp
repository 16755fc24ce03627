// Whether an arrival counts, and a run.
#include "engine/core/CallBackManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER, Instance::OFFENSE_MANAGER;

namespace {
void ReportArrival(const RunnerAI& runner) {
    Instance::CALLBACK_MANAGER().OnJudgeReport(AI_REPORT::eAR_ATTACKER_BASE_REACH, runner.playerRole(),
                                               MBaseType::None);
}

void ScoreAndReport(RunnerAI& runner) {
    if (IsValidScore(runner.currentBase, runner.isOut)) runner.isScore = true;
    ReportArrival(runner);
}

// The run of a runner who crossed the plate before the batter's fate was known.
void SettleWaitingRun(int slot) {
    RunnerAI* runner = Instance::GetRunner(OFFENSE_MANAGER().GetJudgewaitScoreRunner(slot));
    if (!runner || runner->currentBase != MBaseType::BaseH) return;
    OFFENSE_MANAGER().ResetJudgewaitScoreRunner(slot);
    ScoreAndReport(*runner);
}

bool IsBallDead() {
    HitResult result = INFO_CONTAINER().hitResult;
    return result == HitResult::GroundDouble || result == HitResult::Homerun || result == HitResult::HitByPitch;
}

bool IsPlainPitch() {
    const InfoContainer& info = INFO_CONTAINER();
    return info.hitResult <= HitResult::Ball && !info.StealOrHoldOrWildPitch;
}

bool OnBatterReach(RunnerAI& batter) {
    if (INFO_CONTAINER().hitResult == HitResult::FlyOut) return false;
    if (batter.isJudgeResultWait || !batter.isBaseReach()) return true;
    ScoreAndReport(batter);
    for (int slot = +runnerIndex::Runner3B; slot >= +runnerIndex::Runner1B; --slot) SettleWaitingRun(slot);
    return true;
}

bool OnRunnerReach(RunnerAI& runner, const RunnerAI& batter) {
    const InfoContainer& info = INFO_CONTAINER();
    if (batter.isOut) {
        ScoreAndReport(runner);
        return true;
    }
    if (info.outCount > 1 && info.hitResult == HitResult::FlyOut) return false;
    if (batter.isBaseReach()) {
        if (!batter.isJudgeResultWait) ScoreAndReport(runner);
    } else if (runner.currentBase < MBaseType::BaseH) {
        ReportArrival(runner);
    } else if (IsValidScore(runner.currentBase, runner.isOut)) {
        runner.isScore = false;
        OFFENSE_MANAGER().SetJudgewaitScoreRunner(runner.playerRole());
    }
    return true;
}
}  // namespace

bool CheckValidBaseReach(bool isForce, bool isOut) {
    switch (INFO_CONTAINER().hitResult) {
        case HitResult::HitByPitch:
        case HitResult::GroundDouble: return true;
        case HitResult::Balls: return isForce;
        default: return isOut;
    }
}

bool IsValidBaseReach(RunnerAI& runner) {
    InfoContainer& info = INFO_CONTAINER();
    if (IsBallDead() || runner.isOut) return true;
    if (IsPlainPitch()) {
        ReportArrival(runner);
        return false;
    }
    if ((info.hitResult == HitResult::Balls && runner.isForce()) || info.outCount >= 3) return false;

    if (runner.currentBase == MBaseType::BaseH) info.LastScoreRunner = runner.playerRole();
    if (runner.isBatter()) return OnBatterReach(runner);
    const RunnerAI* batter = OFFENSE_MANAGER().batter();
    return !batter || OnRunnerReach(runner, *batter);
}

// In a duel the others run on after the winning run, but there is no game left to score in.
bool IsValidScore(MBaseType runnerBase, bool runnerOut) {
    return INFO_CONTAINER().outCount < 3 && runnerBase >= MBaseType::BaseH && !runnerOut && !Utility::IsWorkOff(true);
}

bool IsValidScore(E_PLAYER_POSITION position) {
    const RunnerAI* runner = Instance::GetRunner(position);
    return runner && IsValidScore(runner->currentBase, runner->isOut);
}

void Verify_CompleteRunner() {
    for (int slot = +runnerIndex::Runner1B; slot <= +runnerIndex::Runner3B; ++slot) SettleWaitingRun(slot);
}

void Verify_NotScore_OnRunnerOut(bool isForce) {
    if (!isForce) return;
    for (RunnerAI* runner : OFFENSE_MANAGER().all()) runner->isScore = false;
}
}  // namespace Tavo::Mechanism::AIFunc
