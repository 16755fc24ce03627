#pragma once
#include "protocol/packets/OnePickPackets.h"
#include "service/server/Session.h"

// The end of a week: it pays once, by letter, whether the player looks or not. What he wasn't told yet waits until he
// is among today's games.
namespace Service::OnePick {
void CloseWeeks(Session& player);                                         // those of his that are over
void TellWeeks(Session& player);                                          // the oldest first
std::vector<Net::TODAY_PICKS::Pick> WeekOf(Session& player, int monday);  // all seven days
}  // namespace Service::OnePick
