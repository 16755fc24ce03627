#include "runtime/base/Dates.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <limits>

TEST(Dates, KeepTheCalendar) {
    struct {
        DateTime date;
        const char* text;
        int dayOfWeek;
        double ole;
    } const cases[] = {
        {DateTime::Of(1, 1, 1), "0001-01-01 00:00:00", 1, -693593},
        {DateTime::Of(1899, 12, 29, 6), "1899-12-29 06:00:00", 5, -1.25},
        {DateTime::Of(1899, 12, 30, 12), "1899-12-30 12:00:00", 6, 0.5},
        {DateTime::Of(2000, 2, 29, 23, 59, 59), "2000-02-29 23:59:59", 2, 36585 + 86399 / 86400.0},
        {DateTime::Of(2026, 4, 1, 18, 30), "2026-04-01 18:30:00", 3, 46113.7708333333333},
        {DateTime::Latest(), "9999-12-31 23:59:59", 5, 2958465 + 86399.999 / 86400},
    };
    for (auto& c : cases) {
        EXPECT_EQ(c.date.Text("yyyy-MM-dd HH:mm:ss"), c.text);
        EXPECT_EQ(c.date.dayOfWeek(), c.dayOfWeek) << c.text;
        EXPECT_DOUBLE_EQ(c.date.toOle(), c.ole) << c.text;
        EXPECT_LE(std::abs((DateTime::FromOle(c.ole) - c.date).ticks), 10'000) << c.text;
    }
    EXPECT_EQ(DateTime::Of(2026, 1, 31, 7).AddMonths(1), DateTime::Of(2026, 2, 28, 7));
    EXPECT_EQ(DateTime::Of(2026, 1, 31).AddMonths(-2), DateTime::Of(2025, 11, 30));
    EXPECT_EQ(DateTime::Of(2026, 2, 31), DateTime::Of(2026, 2, 28));
}

TEST(Dates, NeverLeaveTheCalendar) {
    auto now = DateTime::Of(2026, 4, 1);
    EXPECT_EQ(now + TimeSpan::Longest(), DateTime::Latest());
    EXPECT_EQ(now + TimeSpan::Shortest(), DateTime::Earliest());
    EXPECT_EQ(now - TimeSpan::Shortest(), DateTime::Latest());
    EXPECT_EQ(TimeSpan::FromSeconds(1e300), TimeSpan::Longest());
    for (double wrong : {-1e300, -std::numeric_limits<double>::infinity(), std::numeric_limits<double>::quiet_NaN()})
        EXPECT_EQ(DateTime::FromOle(wrong), DateTime::Earliest());
    EXPECT_EQ(DateTime::FromOle(1e300), DateTime::Latest());
    EXPECT_EQ(DateTime::Earliest().AddMonths(-1), DateTime::Earliest());
}

TEST(Dates, SpansTellTheirParts) {
    auto span = DateTime::Of(2026, 4, 3, 3, 15, 40) - DateTime::Of(2026, 4, 1);
    EXPECT_EQ(std::tuple(span.days(), span.hours(), span.minutes(), span.seconds()), std::tuple(2, 3, 15, 40));
    EXPECT_DOUBLE_EQ(span.totalHours(), 51 + 940 / 3600.0);
}

TEST(Dates, LocalTimeFollowsTheZoneAndItsSummer) {
    setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
    tzset();
    for (auto [utc, local] : {std::pair(DateTime::Of(2026, 1, 15, 12), DateTime::Of(2026, 1, 15, 13)),
                              {DateTime::Of(2026, 7, 15, 23), DateTime::Of(2026, 7, 16, 1)}}) {
        EXPECT_EQ(utc.toLocal(), local);
        EXPECT_EQ(local.toUtc(), utc);
    }
}
