#pragma once
#include "runtime/base/Dates.h"
#include "runtime/object/Component.h"

// Counts down in whole seconds of game time, for as long as its object is shown.
class CustomTimerEx : public Component {
public:
    TimeSpan time;  // what is left

    // Ticks at once and then each second, down to 0; there the time is over.
    void StartTimer(int fixedSec, Action<> timeOverEvent, Action<> tickEvent = {});
    void Clear();
    void Stop() { Clear(); }

private:
    Routine Count(int id, Action<> timeOverEvent, Action<> tickEvent);

    int current = 0;  // the id of the running count: an older one ends when it wakes up

    FIELDS(Component)
};
