#pragma once
#include "protocol/packets/PlayCounters.h"
#include "service/ladder/Ladder.h"
#include "service/neighbours/NeighbourClubs.h"

// What the neighbours do on the ladders. Each season of theirs follows from who they are, so it is found out when
// somebody looks, and never stored.
namespace Service::Ladder::Rivals {
Standing StandingOf(int account, LadderType ladder, const Season& season);
// Of one of his cards, as a pitcher's or a batter's record counts.
Net::PlayCounters RecordOf(const Cards::Owned& card, int gamesOfHisClub);
}  // namespace Service::Ladder::Rivals
