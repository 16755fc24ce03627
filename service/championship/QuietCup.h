#pragma once
#include <vector>

namespace Service::Cups {
// The greatest championship of a week in which no player takes part: neighbours play it alone. All of it follows from
// the week, which counts from the first day of the calendar.
struct QuietCup {
    static constexpr int places = 32, rounds = 5;  // of its bracket
    static int WeekOf(int day) { return day / 7; }
    static const QuietCup& Of(int week);

    struct Entrant {
        int account = 0;
        int reached = 0;  // the round of the bracket, the champion one further than the last; 0 for who isn't in it
    };
    const Entrant* Find(int account) const;
    int champion() const;

    std::vector<Entrant> entrants;  // as the tryouts have ranked them
};
}  // namespace Service::Cups
