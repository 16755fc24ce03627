#pragma once
#include <array>
#include <vector>

#include "runtime/base/Dates.h"

// Every match that a neighbour plays among his own kind, reckoned from who he is and from the date. Ladders, profiles,
// records, statistics and experience all count these, so they tell one past.
namespace Service::Neighbours {
// AsRanker is what others play against his team on his day of the rank challenge. The store knows them by number.
enum class Mode { Computer, Anybody, Friend, Season, Action, Highlight, Challenge, Cup, AsRanker, Max };

enum class Result { Lost = -1, Drawn, Won };
struct Tally {
    int games() const { return win + draw + lose; }
    void Add(Result result);
    Tally& operator+=(const Tally& more);
    Tally operator-(const Tally& before) const;
    Tally OfOpponent() const { return {lose, draw, win}; }

    int win = 0, draw = 0, lose = 0;
};
using Tallies = std::array<Tally, size_t(Mode::Max)>;  // by Mode

// Weeks begin on Monday, as the seasons of the ladders do, and count from the first one of 2024.
struct Week {
    static constexpr int64_t ticks = 7 * TimeSpan::perDay;
    static Week At(DateTime moment);  // local time
    static DateTime BeginOf(int number);

    int number = 0;
    double progress = 1;  // how much of it is over, from 0 to 1
};
std::vector<Result> ResultsOf(int account, Mode mode, Week week);  // in the order in which he plays
Tally TallyOf(const std::vector<Result>& results);
}  // namespace Service::Neighbours
