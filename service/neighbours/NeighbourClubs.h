#pragma once
#include "protocol/packets/KeptMatchPackets.h"
#include "service/club/Cards.h"
#include "service/server/Day.h"

namespace Service::Neighbours {
// The club of an invented person. Every four weeks, with a season of the ladders, it signs two or three players and
// works on the others. In between comes a star (Stars.h). Nothing of it is stored but whom players sell to it.
struct Club {
    int teamTID = 0;
    int overall = 0;
    std::vector<Cards::Owned> lineup;  // 25 cards with UIDs that no player's card has
    std::vector<Net::MATCH_STAFF> staff;
    std::vector<Net::MATCH_TEAMDECK> decks;
};
int TeamOf(int account);                                         // the one that he has founded; it stays
const Club& ClubOf(int account, int64_t when = Day::UnixNow());  // refused for everybody else
Club ClubOf(Store& store, int account);                          // as it is now, with whom players have sold to it
bool HasInLineup(Store& store, int account, int cardTID);
bool Needs(int account, const Cards::Owned& card, int64_t when);  // he would play there
}  // namespace Service::Neighbours
