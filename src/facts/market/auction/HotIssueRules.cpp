#include "facts/market/auction/HotIssueRules.h"

#include "foundation/timers/DateUtility.h"

namespace MyClub {
namespace {
constexpr int daysOfWeek = 7;

int WeekNumber(DateTime day) {
    return int(day.ticks / TimeSpan::perDay) / daysOfWeek;
}  // the calendar begins on a Monday
}  // namespace

int HotIssue::ToNumber(DateTime day) { return day.year() * 10000 + day.month() * 100 + day.day(); }

int HotIssue::StartOfWeek(DateTime day) { return ToNumber({WeekNumber(day) * daysOfWeek * TimeSpan::perDay}); }

DateTime HotIssue::ToDay(int date) {
    const auto [year, month, day] = DateUtility::GetDateFromEightDightNumber(date);
    return DateTime::Of(year, month, day);
}

int HotIssue::GetWeekAfter(int startDate, int weeks) {
    return ToNumber(ToDay(startDate) + TimeSpan::FromDays(weeks * daysOfWeek));
}

MyClubHotIssueScheduleData HotIssue::GetWeek(int startDate) {
    if (auto planned = MyClubAuctionHotIssueScheduleTBL::GetData(startDate)) return *planned;
    const DateTime start = ToDay(startDate);
    MyClubHotIssueScheduleData week{.startDate = startDate,
                                    .endDate = ToNumber(start + TimeSpan::FromDays(daysOfWeek - 1)),
                                    .year = start.year(),
                                    .month = start.month(),
                                    .week = (start.day() - 1) / daysOfWeek + 1};
    auto types = MyClubAuctionHotIssueTypeTBL::GetDatas();
    if (types.empty()) return week;
    for (size_t next = size_t(WeekNumber(start)) * slots; int& type : week.hotIssueTypeTIDs)
        type = types[next++ % types.size()].TID;
    return week;
}
}  // namespace MyClub
