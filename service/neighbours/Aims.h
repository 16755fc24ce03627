#pragma once
#include <array>
#include <map>

#include "service/neighbours/Diary.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Neighbours {
// Months have four weeks, so each begins with a season of the ladders.
constexpr int weeksOfAMonth = 4;
inline int MonthOf(int day) { return Week::At(DateTime{day * TimeSpan::perDay}).number / weeksOfAMonth; }

// How strong a neighbour would like his club to be. Each club has its place among the neighbours' clubs, from which it
// wanders up and down over the years; all of them together stay as strong as they are.
class Aims {
public:
    explicit Aims(const NeighbourData& owner);
    static Aims& Of(const NeighbourData& owner);

    float InWeek(int week);
    float InMonth(float month) const;

private:
    struct Wave {
        float months, places;
    };
    static constexpr std::array<Wave, 3> waves{{{17, 2}, {41, 4}, {89, 5}}};

    float home = 0;
    std::array<float, waves.size()> begins{};
    std::map<int, float> weeks;  // of which somebody has asked
};
}  // namespace Service::Neighbours
