#pragma once
#include "protocol/packets/ChallengePackets.h"
#include "service/server/Session.h"

// What somebody has left of a day: free challenges, and the bonus for its first win.
namespace Service::Challenge {
int FreeTries(Session& player);
// A free one first, whatever ticket he names. Refused when he has neither.
Net::A_RANKBREAKER_START SpendTry(Session& player, int ticketUID);
bool TakeFirstWin(Session& player);  // true once a day
}  // namespace Service::Challenge
