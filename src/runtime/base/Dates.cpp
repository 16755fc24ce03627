#include "runtime/base/Dates.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>

#include "runtime/base/Format.h"

namespace {
using namespace std::chrono;
constexpr int64_t daysToUnix = 719'162, daysToOle = 693'593;
constexpr DateTime unixStart{daysToUnix * TimeSpan::perDay};
constexpr double msPerDay = 86'400'000;

year_month_day Calendar(DateTime date) { return sys_days(days(date.ticks / TimeSpan::perDay - daysToUnix)); }

DateTime FromCalendar(year_month_day date) {
    if (!date.ok()) date = date.year() / date.month() / last;
    return {(sys_days(date).time_since_epoch().count() + daysToUnix) * TimeSpan::perDay};
}
}  // namespace

TimeSpan TimeSpan::FromSeconds(double seconds) {
    double ticks = seconds * perSecond;
    if (std::isnan(ticks)) return {};
    if (ticks >= double(Longest().ticks)) return Longest();
    return ticks <= double(Shortest().ticks) ? Shortest() : TimeSpan{std::llround(ticks)};
}

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second) {
    auto date = std::chrono::year(std::clamp(year, 1, 9999)) / std::clamp(month, 1, 12) / std::clamp(day, 1, 31);
    return FromCalendar(date) + TimeSpan::Of(hour, minute, second);
}

// The fraction counts forwards even before 1899: -1.25 is six in the morning of the 29th. Exact to a millisecond.
DateTime DateTime::FromOle(double value) {
    if (!(value > -daysToOle)) return Earliest();
    if (value >= double(Latest().ticks / TimeSpan::perDay + 1 - daysToOle)) return Latest();
    double day = std::trunc(value);
    int64_t ms = std::llround(std::fabs(value - day) * msPerDay);
    return {(int64_t(day) + daysToOle) * TimeSpan::perDay + ms * (TimeSpan::perSecond / 1000)};
}

double DateTime::toOle() const {
    int64_t day = ticks / TimeSpan::perDay - daysToOle;
    double fraction = double(ticks % TimeSpan::perDay / (TimeSpan::perSecond / 1000)) / msPerDay;
    return day < 0 ? double(day) - fraction : double(day) + fraction;
}

DateTime DateTime::FromUnix(double seconds) { return unixStart + TimeSpan::FromSeconds(seconds); }
double DateTime::toUnix() const { return (*this - unixStart).totalSeconds(); }

int DateTime::year() const { return int(Calendar(*this).year()); }
int DateTime::month() const { return int(unsigned(Calendar(*this).month())); }
int DateTime::day() const { return int(unsigned(Calendar(*this).day())); }

DateTime DateTime::AddMonths(int count) const {
    auto target = Calendar(*this) + months(count);
    if (target.year() < std::chrono::year(1)) return Earliest();
    if (target.year() > std::chrono::year(9999)) return Latest();
    return FromCalendar(target) + (*this - date());
}

DateTime DateTime::toLocal() const {
    std::time_t seconds = std::time_t(std::floor(toUnix()));
    std::tm parts{};
    localtime_r(&seconds, &parts);
    return *this + TimeSpan{parts.tm_gmtoff * TimeSpan::perSecond};
}

DateTime DateTime::toUtc() const {
    std::tm parts{};
    parts.tm_year = year() - 1900;
    parts.tm_mon = month() - 1;
    parts.tm_mday = day();
    parts.tm_hour = hour();
    parts.tm_min = minute();
    parts.tm_sec = second();
    parts.tm_isdst = -1;
    return unixStart + TimeSpan{std::mktime(&parts) * TimeSpan::perSecond + ticks % TimeSpan::perSecond};
}

std::string DateTime::Text(std::string_view form) const {
    const std::pair<std::string_view, int> parts[] = {{"yyyy", year()}, {"MM", month()},  {"dd", day()},
                                                      {"HH", hour()},   {"mm", minute()}, {"ss", second()}};
    std::string out;
    while (!form.empty()) {
        auto part = std::ranges::find_if(parts, [&](auto& part) { return form.starts_with(part.first); });
        if (part == std::end(parts)) {
            out += form[0];
            form.remove_prefix(1);
        } else {
            out += Format(part->first.size() == 4 ? "{0:D4}" : "{0:D2}", part->second);
            form.remove_prefix(part->first.size());
        }
    }
    return out;
}

DateTime DateTime::operator+(TimeSpan span) const {
    if (span.ticks > Latest().ticks - ticks) return Latest();
    return span.ticks < -ticks ? Earliest() : DateTime{ticks + span.ticks};
}

DateTime DateTime::operator-(TimeSpan span) const {
    return span == TimeSpan::Shortest() ? Latest() : *this + TimeSpan{-span.ticks};
}
