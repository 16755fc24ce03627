#include "foundation/timers/ExpireTimer.h"

#include "runtime/base/Clock.h"

ExpireTimer ExpireTimer::FromSpan(TimeSpan span) { return ExpireTimer(Clock::Now() + span); }

// Endless seconds never run out, and endlessly negative ones have run out long ago.
ExpireTimer ExpireTimer::FromRealSeconds(float seconds) {
    float ticks = seconds * float(TimeSpan::perSecond);
    if (ticks >= float(TimeSpan::Longest().ticks)) return FromSpan(TimeSpan::Longest());
    if (!(ticks > float(TimeSpan::Shortest().ticks))) return FromSpan(TimeSpan::Shortest());
    return FromSpan({int64_t(ticks)});
}

TimeSpan ExpireTimer::remainTime() const { return _expireTime - Clock::Now(); }
