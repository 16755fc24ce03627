#pragma once
#include "facts/missions/MissionType.h"
#include "protocol/packets/ProfilePackets.h"
#include "service/server/Session.h"

namespace Service::Neighbours {
// Days count from the one on which they moved in. They have played before.
constexpr int ever = -1'000'000;
constexpr float quickShare = 0.4f;  // of his matches; in the others his club plays
int DayHere(Session& player);       // today

// What a neighbour did between two days, reckoned from who he is. Profiles, records and statistics all tell of this, so
// they agree; two spans side by side add up to the whole.
class Deeds {
public:
    Deeds(int account, int first, int end) : account(account), first(first), end(end) {}

    int Of(MissionType type, int value = 0) const;
    // Of the part of his matches that one kind of play has.
    Net::PlayCounters Counters(float share, bool isPitcher) const;

private:
    int account, first, end;
};
}  // namespace Service::Neighbours
