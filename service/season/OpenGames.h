#pragma once
#include "protocol/packets/SeasonMatchPackets.h"
#include "service/season/Rounds.h"

// The club's game that has begun and isn't booked yet. It has its own copy of both lineups and all that the reports
// have told, so it goes on where it was broken off, whatever has become of the club since.
namespace Service::Season::OpenGames {
struct Pairing {
    int awayTID = 0, homeTID = 0;
    int starter = 0;  // whose turn it is on both sides, from 0
};
// Spends the ticket of a quick game. Refused while another one is open.
Net::A_SEASON_MATCH_START Open(Session& player, const Net::R_SEASON_MATCH_START& asked, const Pairing& pairing);

// Takes it away, for Season::Book. Refused unless there is one, and it is over.
Round Close(Session& player);
Net::SEASON_MATCH_PAY PayOf(const Booked& booked);

// It is kept as the answer that takes it up again.
using Kept = Net::A_SEASON_MATCH_CONTINUE;
Kept Require(Session& player);
void Save(Session& player, const Kept& game);
}  // namespace Service::Season::OpenGames
