#pragma once
#include "service/club/Cards.h"

namespace Service::Neighbours {
int DayOf(int64_t when);  // of Unix time

// One of the greatest cards, which luck has brought to a neighbour. For two weeks he is the pride of the club, whose
// owner may work on him in the second; then he is sold. Days count as Day::Today does.
struct Star {
    static Star Of(int account, int day);
    static std::vector<Star> ComingOn(int day);
    static std::vector<Star> LeavingOn(int day);

    bool isNew() const { return day == came; }
    void Lose(Store& store) const;  // a player has outbid the club that wanted him
    bool isLost(Store& store) const;
    bool isRaised() const { return day == came + workedOnFor && card.growth.enhanceCount > 0; }  // that day

    int account = 0;
    Cards::Owned card;
    int came = 0;

private:
    static constexpr int stays = 14, workedOnFor = 7;
    int day = 0;  // on which he was looked at
};
}  // namespace Service::Neighbours
