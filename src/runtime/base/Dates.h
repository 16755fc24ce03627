#pragma once
#include <compare>
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>

// A length of time, in ticks of 100 ns.
struct TimeSpan {
    static constexpr int64_t perSecond = 10'000'000, perMinute = 60 * perSecond, perHour = 60 * perMinute,
                             perDay = 24 * perHour;
    int64_t ticks = 0;

    static constexpr TimeSpan Shortest() { return {std::numeric_limits<int64_t>::min()}; }
    static constexpr TimeSpan Longest() { return {std::numeric_limits<int64_t>::max()}; }
    static TimeSpan FromSeconds(double seconds);  // the longest or shortest where it doesn't fit
    static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }
    static constexpr TimeSpan Of(int hours, int minutes, int seconds) {
        return {hours * perHour + minutes * perMinute + seconds * perSecond};
    }

    constexpr double totalSeconds() const { return double(ticks) / perSecond; }
    constexpr double totalMinutes() const { return double(ticks) / perMinute; }
    constexpr double totalHours() const { return double(ticks) / perHour; }
    constexpr double totalDays() const { return double(ticks) / perDay; }
    // The parts of "2 days 03:15:40"; all of them negative in a negative span.
    constexpr int days() const { return int(ticks / perDay); }
    constexpr int hours() const { return int(ticks / perHour % 24); }
    constexpr int minutes() const { return int(ticks / perMinute % 60); }
    constexpr int seconds() const { return int(ticks / perSecond % 60); }

    constexpr TimeSpan operator+(TimeSpan other) const { return {ticks + other.ticks}; }
    constexpr TimeSpan operator-(TimeSpan other) const { return {ticks - other.ticks}; }
    constexpr auto operator<=>(const TimeSpan&) const = default;
};

// A moment in the calendar: ticks of 100 ns since the first day of year 1. Whether it is local or UTC, its owner knows.
struct DateTime {
    int64_t ticks = 0;

    static constexpr DateTime Earliest() { return {0}; }
    static constexpr DateTime Latest() { return {3'155'378'975'999'999'999}; }  // the end of year 9999
    static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    // Dates travel and are stored as days since 30 December 1899.
    static DateTime FromOle(double days);
    double toOle() const;
    static DateTime FromUnix(double seconds);
    double toUnix() const;

    int year() const;
    int month() const;
    int day() const;
    int hour() const { return int(ticks / TimeSpan::perHour % 24); }
    int minute() const { return int(ticks / TimeSpan::perMinute % 60); }
    int second() const { return int(ticks / TimeSpan::perSecond % 60); }
    int dayOfWeek() const { return int((ticks / TimeSpan::perDay + 1) % 7); }  // 0 is Sunday
    DateTime date() const { return {ticks - ticks % TimeSpan::perDay}; }       // its midnight
    DateTime AddMonths(int months) const;                                      // 31 January + 1 is the end of February

    DateTime toLocal() const;  // from UTC
    DateTime toUtc() const;    // from local time

    // "yyyy-MM-dd HH:mm:ss", or any part of it
    std::string Text(std::string_view form = "yyyy-MM-dd HH:mm") const;

    // Stays between the earliest and the latest moment.
    DateTime operator+(TimeSpan span) const;
    DateTime operator-(TimeSpan span) const;
    constexpr TimeSpan operator-(DateTime other) const { return {ticks - other.ticks}; }
    constexpr auto operator<=>(const DateTime&) const = default;
};
