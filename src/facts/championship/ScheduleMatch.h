#pragma once
#include <array>

#include "facts/championship/data/ChampionshipData.h"

namespace Championship {
// A match as the bracket shows it: who sits on both sides, who has won, and why a seat is empty.
struct ScheduleMatch {
    enum Side { Top, Bottom };
    enum class EmptyType { None, PrevPlay, Division, DefaultLose };

    struct Seat {
        Shared<User> user;
        int score = 0;
        bool isGone = false;  // its player has left, or there never was one
        bool isWinner = false;
        int groupNo = 0;  // whose winner comes here, once the groups have played
    };

    ScheduleMatch(const ChampionshipData& data, const RoundMatch& match);

    const Seat& Rival(Side side) const { return seats[side == Top ? Bottom : Top]; }
    bool hasUser() const { return seats[Top].user || seats[Bottom].user; }
    bool isForfeited() const { return seats[Top].isGone || seats[Bottom].isGone; }
    bool isDecided() const { return isEnded || seats[Top].isWinner || seats[Bottom].isWinner; }

    std::array<Seat, 2> seats;
    bool isEnded = false;
    EmptyType emptyType{};
};
}  // namespace Championship
