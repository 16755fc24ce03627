#pragma once
#include "runtime/base/Clock.h"

// Counts game time up while its owner adds it, frame by frame.
class CustomTimer {
public:
    bool active = false;
    float time = 0;  // seconds

    bool Active() const { return active; }
    void SetActive(bool newActive) {
        active = newActive;
        time = 0;
    }
    void AddDeltaTime() { time += Clock::Delta(); }
};
