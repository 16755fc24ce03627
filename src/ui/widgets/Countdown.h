#pragma once
#include "foundation/timers/ExpireTimer.h"

// Follows a timer for a screen, which asks it each frame and writes its text only when that would change.
class Countdown {
public:
    enum class Tick { None, Changed, Over };  // Over comes once

    void Watch(const ExpireTimer& value);  // one that is over already isn't watched
    void Stop() { isRunning = false; }
    Tick Update();
    std::string text() const;

private:
    int64_t shownUnits() const;

    ExpireTimer timer;
    int64_t shown = 0;
    bool isRunning = false;
};
