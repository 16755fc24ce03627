#pragma once
#include "runtime/base/Clock.h"

// Time that passes whatever the game's time scale is.
class RealTime {
public:
    static double time() { return Clock::UnscaledTime(); }
    static float deltaTime() { return Clock::UnscaledDelta(); }
};
