#pragma once
#include <ctime>

#include "runtime/base/Dates.h"

// Days are counted by this machine's clock and begin at midnight.
namespace Service::Day {
inline TimeSpan ahead;  // tests live through days
inline DateTime Now() { return DateTime::FromUnix(double(time(nullptr))).toLocal() + ahead; }
inline int Today() { return int(Now().ticks / TimeSpan::perDay); }
inline int SecondsLeft() { return int((Now().date() + TimeSpan::FromDays(1) - Now()).totalSeconds()); }
}  // namespace Service::Day
