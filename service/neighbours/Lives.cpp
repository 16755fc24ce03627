#include "service/neighbours/Lives.h"

#include <cmath>

#include "runtime/base/Dates.h"
#include "runtime/base/Random.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"

namespace Service::Neighbours {
namespace {
constexpr int hoursOfADay = 24;

struct Visit {
    double begin = 0, end = 0;  // hours since the midnight before it
};

// Four of ten play at any hour, and these relieve each other all around the clock. Of the others most come in the
// evening, some before work, and some have time at the weekend.
enum class Habit { Shifts, Evenings, Mornings, Weekends };
Habit HabitOf(int account) {
    constexpr std::array habits{Habit::Shifts,   Habit::Evenings, Habit::Evenings, Habit::Shifts,   Habit::Mornings,
                                Habit::Evenings, Habit::Shifts,   Habit::Shifts,   Habit::Weekends, Habit::Evenings};
    return habits[size_t(account - firstAccount) % habits.size()];
}

bool isWeekend(int day) {
    const int weekDay = DateTime{day * TimeSpan::perDay}.dayOfWeek();
    return weekDay == 0 || weekDay == 6;
}

// Of that day, which counts as Day::Today does.
std::optional<Visit> VisitOn(int account, int day) {
    Random mood(uint64_t(day) << 32 | uint64_t(account), "neighbours' days");
    auto from = [&](float earliest, float latest, float shortest, float longest) {
        const double begin = mood.Float(earliest, latest);
        return Visit{begin, begin + mood.Float(shortest, longest)};
    };
    switch (HabitOf(account)) {
        case Habit::Shifts: {
            const float begin = std::fmod(float(account - firstAccount) * 0.4f, float(hoursOfADay));
            return from(begin, begin + 0.3f, 3, 5);
        }
        case Habit::Evenings:
            if (!mood.Chance(0.75f)) return {};
            return from(17, 21.5f, 0.7f, 2.5f);
        case Habit::Mornings:
            if (!mood.Chance(0.8f)) return {};
            return from(6, 9, 0.5f, 1.5f);
        case Habit::Weekends:
            if (!mood.Chance(isWeekend(day) ? 0.9f : 0.2f)) return {};
            return isWeekend(day) ? from(10, 16, 2, 5) : from(19, 21, 0.5f, 1.5f);
    }
    return {};
}

// How long ago his last visit ended, in hours; none while it lasts.
double HoursAway(int account, DateTime moment) {
    constexpr int longestAway = 30;  // days; nobody is
    const int today = int(moment.ticks / TimeSpan::perDay);
    const double hour = (moment - moment.date()).totalHours();
    for (int daysAgo = 0; daysAgo < longestAway; ++daysAgo) {
        const auto visit = VisitOn(account, today - daysAgo);
        const double since = hour + daysAgo * hoursOfADay;  // that day's midnight
        if (visit && visit->begin <= since) return std::max(0.0, since - visit->end);
    }
    return longestAway * hoursOfADay;
}

DateTime LocalTime(int64_t when) { return DateTime::FromUnix(double(when)).toLocal(); }
}  // namespace

bool IsOnline(int account, int64_t when) { return HoursAway(account, LocalTime(when)) == 0; }

std::vector<int> Online(int64_t when) {
    const DateTime moment = LocalTime(when);
    std::vector<int> online;
    for (auto& neighbour : NeighbourTBL::GetDatas())
        if (HoursAway(neighbour.accountID, moment) == 0) online.push_back(neighbour.accountID);
    return online;
}

int64_t LastSeen(int account, int64_t when) {
    constexpr int hour = 3600;
    return when - int64_t(HoursAway(account, LocalTime(when)) * hour);
}
}  // namespace Service::Neighbours
