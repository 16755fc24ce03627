#pragma once
#include "protocol/packets/SeasonMatchPackets.h"
#include "service/season/Rounds.h"

struct SeasonLineupData;

// The club's game that has begun and isn't booked yet. It has its own copy of both lineups and all that the reports
// have told, so it goes on where it was broken off, whatever has become of the club since.
namespace Service::Season::OpenGames {
struct Pairing {
    int awayTID = 0, homeTID = 0;
    int starter = 0;  // whose turn it is on both sides, from 0
};
// Spends the ticket of a quick game. Refused while another one is open.
Net::A_SEASON_MATCH_START Open(Session& player, const Net::R_SEASON_MATCH_START& asked, const Pairing& pairing);

// The same in steps, for a game with other sides than two clubs.
Net::A_SEASON_MATCH_START Prepare(const State& state, const Net::R_SEASON_MATCH_START& asked, const Pairing& pairing,
                                  int ownTID);                  // its terms; the sides are empty
Net::MATCH_PLAYER EnterComputers(const SeasonLineupData& row);  // fresh; the game adds the level's training
void Begin(Session& player, State state, const Net::A_SEASON_MATCH_START& match, bool isAllStar);

// It is kept as the answer that takes it up again.
using Kept = Net::A_SEASON_MATCH_CONTINUE;

// Takes it away. Refused unless there is one of that kind, and it is over.
Kept TakeAway(Session& player, bool isAllStar);
Round Close(Session& player);  // a game of the club, for Season::Book
Net::SEASON_MATCH_PAY PayOf(const Booked& booked);

Kept Require(Session& player);
void Save(Session& player, const Kept& game);
}  // namespace Service::Season::OpenGames
