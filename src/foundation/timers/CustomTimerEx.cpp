/*
 * Runs each countdown as a routine that holds its own id and gives up once current has moved on.
 * StartTimer and Clear both raise current, which is how they end an older count.
 */
#include "foundation/timers/CustomTimerEx.h"

#include "runtime/object/Reflect.h"

COMPONENT(CustomTimerEx)

void CustomTimerEx::StartTimer(int fixedSec, Action<> timeOverEvent, Action<> tickEvent) {
    Clear();
    time = TimeSpan::Of(0, 0, fixedSec);
    StartRoutine(Count(current, std::move(timeOverEvent), std::move(tickEvent)));
}

void CustomTimerEx::Clear() {
    ++current;
    time = {};
}

Routine CustomTimerEx::Count(int id, Action<> timeOverEvent, Action<> tickEvent) {
    for (;;) {
        tickEvent();
        // The tick itself may have cleared or restarted the timer. Undisturbed, a count of 3 ticks
        // at 3, 2, 1 and 0.
        if (id != current) co_return;
        if (time <= TimeSpan()) break;
        co_await Seconds(1);
        if (id != current) co_return;
        time = time - TimeSpan::Of(0, 0, 1);
    }
    Clear();  // first, so that the callback may start the next count
    timeOverEvent();
}
