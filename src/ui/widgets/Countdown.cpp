#include "ui/widgets/Countdown.h"

#include "cards/utility/TextUtility.h"

void Countdown::Watch(const ExpireTimer& value) {
    timer = value;
    isRunning = !timer.isExpire();
    shown = shownUnits();
}

Countdown::Tick Countdown::Update() {
    if (!isRunning) return Tick::None;
    if (timer.isExpire()) {
        isRunning = false;
        return Tick::Over;
    }
    const int64_t now = shownUnits();
    if (now == shown) return Tick::None;
    shown = now;
    return Tick::Changed;
}

std::string Countdown::text() const { return Manage::Utility::ToExpireTimerString(timer); }

// The text has the two largest units.
int64_t Countdown::shownUnits() const {
    return int64_t(timer.days() ? timer.totalHours() : timer.hours() ? timer.totalMinutes() : timer.totalSeconds());
}
