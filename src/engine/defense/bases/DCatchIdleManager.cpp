/*
 * Tells a fielder who keeps the ball when to look for a play again. Setup starts the watch and
 * notes whether a runner is between bases; Update, called repeatedly, looks again at intervals of
 * the defense's CurTime.
 */
#include "engine/defense/bases/DCatchIdleManager.h"

#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/ThrowTypes.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
bool IsAnybodyBetweenBases() {
    return std::ranges::any_of(firstToHome, [](MBaseType base) {
        RunnerAI* runner = AIFunc::GetBaseAheadRunner(base);
        return runner && runner->isAlive() && !runner->isBaseReach();
    });
}
}  // namespace

void DCatchIdleManager::Setup(const DPlayer* player, float CheckTimeDelay) {
    if (!player) return;
    SetupDone = true;
    // The delay adds to the usual interval: with 0.5 and an interval of 0.2, the first look comes
    // after 0.7.
    LastCheckTime = dManager.CurTime + CheckTimeDelay;
    wasAnybodyRunning = IsAnybodyBetweenBases();
}

bool DCatchIdleManager::Update() {
    if (!SetupDone || dManager.CurTime <= LastCheckTime + DDefine::Idle_Check_Time) return false;
    LastCheckTime = dManager.CurTime;
    bool wasRunning = std::exchange(wasAnybodyRunning, IsAnybodyBetweenBases());
    return wasRunning || wasAnybodyRunning;
}
}  // namespace Tavo::Mechanism
