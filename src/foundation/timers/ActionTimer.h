#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Action.h"

// Runs a callback when some seconds of the wall clock are over, once or again and again. Its owner looks at it each
// frame by calling Action.
class ActionTimer {
public:
    ActionTimer(int timeSec, ::Action<> action, bool isRepeat);
    ActionTimer(int timeSec, int extraValue, ::Action<int> actionExtra, bool isRepeat);

    // Starts anew; whether it repeats and its extra value stay.
    void Refresh(int timeSec, ::Action<> action, ::Action<int> actionExtra = {});
    void Action();
    void Expire();
    bool isExpire() const { return timeSec > 0 && remainTimer.isExpire(); }

    int timeSec = 0;
    int extraValue = 0;
    bool isStart = false;
    bool isRepeat = false;
    ExpireTimer remainTimer;
    ::Action<> action;
    ::Action<int> actionExtra;
};
