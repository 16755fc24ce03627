#pragma once
#include "protocol/packets/KeptMatchPackets.h"
#include "service/club/Cards.h"
#include "service/server/Day.h"

namespace Service::Neighbours {
// The club of an invented person. Every four weeks, with a season of the ladders, it signs two or three players and
// works on the others. In between comes a star (Stars.h). Nothing of it is stored.
struct Club {
    int teamTID = 0;
    int overall = 0;
    std::vector<Cards::Owned> lineup;  // 25 cards with UIDs that no player's card has
    std::vector<Net::MATCH_STAFF> staff;
    std::vector<Net::MATCH_TEAMDECK> decks;
};
int TeamOf(int account);                                         // the one that he has founded; it stays
const Club& ClubOf(int account, int64_t when = Day::UnixNow());  // refused for everybody else
bool HasInLineup(int account, int cardTID);
}  // namespace Service::Neighbours
