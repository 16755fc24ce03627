#pragma once
#include "facts/missions/MissionType.h"
#include "protocol/packets/ProfilePackets.h"
#include "service/server/Session.h"

namespace Service::Neighbours {
// Days count from the one on which they moved in. They have played before.
constexpr int ever = -1'000'000;
int DayHere(Session& player);  // today

// A part of his matches. Parts side by side add up, too.
struct Share {
    float from = 0, to = 1;
};
constexpr Share quickPlay{0, 0.4f}, clubPlay{quickPlay.to, 1};

// What a neighbour did between two days, reckoned from who he is. Profiles, records and statistics all tell of this, so
// they agree; two spans side by side add up to the whole.
class Deeds {
public:
    Deeds(int account, int first, int end) : account(account), first(first), end(end) {}

    int Of(MissionType type, int value = 0) const;
    Net::PlayCounters Counters(Share share, bool isPitcher) const;

private:
    Net::PlayCounters PitcherCounters(float share) const;  // of so many of his first matches
    Net::PlayCounters BatterCounters(float share) const;

    int account, first, end;
};
}  // namespace Service::Neighbours
