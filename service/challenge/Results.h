#pragma once
#include "service/challenge/OpenMatch.h"

namespace Service::Challenge {
// The end of a match: the one place where it comes to count, for the goal too when its last play was on its ranker's
// day. The gold is only reckoned: whoever calls this pays it, as he can tell the player of it, all in one transaction.
Net::A_RANKBREAKER_END Book(Session& player, const OpenMatch& open);
// He doesn't come back to it. If it was over, it still pays, by letter; never when it can't have been played.
void GiveUp(Session& player, const OpenMatch& open);
}  // namespace Service::Challenge
