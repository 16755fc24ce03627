#pragma once
#include "runtime/base/Enum.h"

// Something to be done so many times.
struct MissionItem {
    NESTED_ENUM(State, Clear = 1, Unlock, CompleteLock = 4)  // to be paid; still counting; paid

    State state() const {
        if (isCompleteLock) return State::CompleteLock;
        return currentCount < maxCount ? State::Unlock : State::Clear;
    }

    int currentCount = 0, maxCount = 0;
    bool isCompleteLock = false;
};
