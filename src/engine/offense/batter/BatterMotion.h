#pragma once
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism {
class RunnerAI;

// How a batter gets out of the way of a play at the plate.
ENUM(ClearBatterBoxType, None, StepOut, HoldRunner, WaveRunnerHome, AfterSwing, AfterStrikeOut)

// Tells the animator of a batter in his box what he does with the pitch. It keeps nothing of its own.
class BatterMotion {
public:
    explicit BatterMotion(RunnerAI& runner) : runner(runner) {}

    void OnBatterHitStepMotion(batter_hitstep hitstep);
    void OnBatterNotOutMotion();
    void SetClearBatterBoxMotion(ClearBatterBoxType clearType);
    void CheerForSteal() { PlayBatterEventMotion(stealEvent, 0); }
    void PlayBatterEventMotion(int eventType, int eventDetail);
    AIFunc::SwingMotion GetHitSwingMotion(bool isBunt, Vec3 hitPos);

private:
    static constexpr int stealEvent = 7, clearBatterBoxEvent = 9;  // as AnimatorTransition.csv counts them

    void SetHitStepParameter(batter_hitstep hitstep);

    RunnerAI& runner;
};
}  // namespace Tavo::Mechanism
