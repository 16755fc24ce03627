/*
 * Keeps a callback and the moment it is due. Refresh arms the timer, Action fires it once that
 * moment has passed, and Expire disarms it and drops the callbacks.
 */
#include "foundation/timers/ActionTimer.h"

#include "runtime/object/Guard.h"

ActionTimer::ActionTimer(int timeSec, ::Action<> action, bool isRepeat) : isRepeat(isRepeat) {
    Refresh(timeSec, std::move(action));
}

ActionTimer::ActionTimer(int timeSec, int extraValue, ::Action<int> actionExtra, bool isRepeat)
    : extraValue(extraValue), isRepeat(isRepeat) {
    Refresh(timeSec, {}, std::move(actionExtra));
}

void ActionTimer::Refresh(int newTimeSec, ::Action<> newAction, ::Action<int> newActionExtra) {
    timeSec = newTimeSec;
    action = std::move(newAction);
    actionExtra = std::move(newActionExtra);
    isStart = true;
    remainTimer.Active(timeSec);
}

void ActionTimer::Action() {
    if (!isStart || !isExpire()) return;
    // An error in the callback must not keep the timer due, or it would come again each frame.
    Guarded("a timer", "its action", [this] {
        action();
        actionExtra(extraValue);
    });
    // The next period counts from now, so missed ones are not made up for: a timer of 10 seconds
    // first looked at after 25 fires once and is due again at 35.
    if (isRepeat)
        remainTimer.Active(timeSec);
    else
        Expire();
}

void ActionTimer::Expire() {
    isStart = false;
    // With timeSec at 0 isExpire is false, though the moment set below is over at once.
    timeSec = extraValue = 0;
    action = {};
    actionExtra = {};
    remainTimer.Active(0);
}
