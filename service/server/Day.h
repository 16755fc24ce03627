#pragma once
#include "runtime/base/Clock.h"

// The service's one clock, which its store reads too. Days begin at this machine's midnight.
namespace Service::Day {
inline DateTime Now() { return Clock::Now(); }
inline int64_t UnixNow() { return int64_t(Clock::UtcNow().toUnix()); }
inline int Today() { return int(Now().ticks / TimeSpan::perDay); }
// What was kept for a day so far ahead comes from a clock that was wrong then and is right now: nobody waits for it.
constexpr int mostDaysAhead = 7;
inline int SecondsLeft() {
    const DateTime now = Now();
    return int((now.date() + TimeSpan::FromDays(1) - now).totalSeconds());
}
}  // namespace Service::Day
