#pragma once

namespace Tavo::Mechanism {
class DefenseManager;
class DPlayer;

// One who holds the ball with no play to make keeps an eye on the runners.
class DCatchIdleManager {
public:
    explicit DCatchIdleManager(DefenseManager& manager) : dManager(manager) {}

    bool SetupDone = false;

    void Reset() { SetupDone = false; }
    void Setup(const DPlayer* player, float CheckTimeDelay);
    bool Update();  // true when he should think again: somebody is on his way, or was at the last look

private:
    DefenseManager& dManager;
    float LastCheckTime = 0;
    bool wasAnybodyRunning = false;
};
}  // namespace Tavo::Mechanism
