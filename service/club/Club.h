#pragma once
#include "cards/PlayerBaseList.h"
#include "protocol/packets/ClubPackets.h"
#include "service/server/Session.h"

// A player's club as a whole. Its other topics (decks, staff, what it wears) join in from their own files.
namespace Service::Club {
struct Founded {
    int teamTID = 0;
    int invenMax = 0, farmMax = 0;
};
Founded Require(Session& player);  // refused without a club

std::optional<Net::MYCLUB_INFO> Info(Session& player);  // all that the game loads; none without a club

// A topic's part of that:
//     static const Club::Share decks([](Session& player, Net::MYCLUB_INFO& club) { club.teamDecks = Slots(player); });
struct Share {
    explicit Share(void (*add)(Session&, Net::MYCLUB_INFO&));
};

int Overall(Session& player, int64_t account);  // of anybody's club, as others see it; 0 without one

PlayerList Lineup(Session& player);  // with their own growth, and nothing that the team adds

// To be said when the lineup has changed, or one of its cards, or what the team adds to them. True when that took
// something off.
bool LineupChanged(Session& player);

// Hears of it, and tells whether it had to take something off. The bonus that it gives these cards counts for the
// overall that other players see.
struct LineupWatcher {
    explicit LineupWatcher(bool (*onChange)(Session&, const PlayerList& lineup));
};
}  // namespace Service::Club
