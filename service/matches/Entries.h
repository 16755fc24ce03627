#pragma once
#include "cards/PlayerBaseList.h"
#include "protocol/packets/KeptMatchPackets.h"
#include "service/club/Cards.h"

// How cards and clubs enter a match: as its games are told of them.
namespace Service::Matches {
Net::MATCH_PLAYER Enter(const PlayerBase& card);    // as everybody has it
Net::MATCH_PLAYER Enter(const Cards::Owned& card);  // with what its club has made of it

// Nine batters on nine positions, five on the bench and eleven pitchers, and nobody with two cards.
bool IsLineup(const PlayerList& cards);

// What a club brings besides its cards.
struct Gear {
    std::vector<Net::MATCH_STAFF> staff;
    std::vector<Net::MATCH_TEAMDECK> decks;
    // The look of each, and its effect: they have one number. The item has another.
    int uniformTID = 0, patchTID = 0, patchItemTID = 0;
};
Gear GearOf(Session& player);  // refused without a club
}  // namespace Service::Matches
