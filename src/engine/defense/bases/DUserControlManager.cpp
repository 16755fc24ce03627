/*
 * Tells whether a base button can be acted on at once, and keeps the base in ReservedBase when it
 * can't.
 */
#include "engine/defense/bases/DUserControlManager.h"

#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"

namespace Tavo::Mechanism {
bool DUserControlManager::IsDefenseFree() const {
    bool awaitsPitch = Instance::OFFENSE_MANAGER().isStealScene() && !Instance::INFO_CONTAINER().StealOrHoldOrWildPitch;
    auto& thrown = Plans::Throw();
    auto& received = Plans::Receive();
    // The throw and its reception must both be planned or both not, and neither under way.
    bool areThrowsOver = thrown.SetupDone == received.SetupDone && !thrown.isRunning() && !received.isRunning();
    return !awaitsPitch && areThrowsOver && dManager.IsPlayDone(true);
}

bool DUserControlManager::OnBaseButton(MBaseType base) {
    if (IsDefenseFree() || (dManager.holder() && dManager.holder()->IsBallHaveState())) return true;
    // The ball is already on its way to that base, so nothing new is reserved.
    if (!Plans::Receive().isRunning() || Plans::Receive().Base() != base) ReservedBase = base;
    return false;
}
}  // namespace Tavo::Mechanism
