#pragma once
#include "runtime/base/Dates.h"

// A moment on the local wall clock at which something runs out.
class ExpireTimer {
public:
    ExpireTimer() = default;
    static ExpireTimer FromSeconds(int seconds) { return FromSpan(TimeSpan::Of(0, 0, seconds)); }
    static ExpireTimer FromRealSeconds(float seconds);
    static ExpireTimer FromSpan(TimeSpan span);
    static ExpireTimer FromOleDate(double endDate) { return ExpireTimer(DateTime::FromOle(endDate)); }

    // The same for a timer that is there already.
    void Active(int seconds) { *this = FromSeconds(seconds); }
    void Active(int hours, int minutes, int seconds) { Active(TimeSpan::Of(hours, minutes, seconds)); }
    void Active(TimeSpan span) { *this = FromSpan(span); }
    void Active(double) = delete;  // seconds or a date? Say which:
    void ActiveRealSeconds(float seconds) { *this = FromRealSeconds(seconds); }
    void ActiveOleDate(double endDate) { *this = FromOleDate(endDate); }

    DateTime expireTime() const { return _expireTime; }
    TimeSpan remainTime() const;  // negative once it is over
    bool isExpire() const { return remainTime() <= TimeSpan(); }

    // The parts of what is left: "2 days 03:15:40". All 0 once it is over.
    int days() const { return left().days(); }
    int hours() const { return left().hours(); }
    int minutes() const { return left().minutes(); }
    int seconds() const { return left().seconds(); }
    // All of it in one unit, negative once it is over.
    double totalDays() const { return remainTime().totalDays(); }
    double totalHours() const { return remainTime().totalHours(); }
    double totalMinutes() const { return remainTime().totalMinutes(); }
    double totalSeconds() const { return remainTime().totalSeconds(); }

private:
    explicit ExpireTimer(DateTime moment) : _expireTime(moment) {}
    TimeSpan left() const { return std::max(remainTime(), TimeSpan()); }

    DateTime _expireTime;
};
