#pragma once
#include "protocol/packets/LadderMatchPackets.h"
#include "service/ladder/Ladder.h"

// The matches of clubs, from the opponent that was found to their booking: one on each ladder at most. They are kept as
// the very answer that takes up a highlight match again.
namespace Service::Ladder::OpenMatches {
using Kept = Net::A_VERSUS_HIGHLIGHT_MATCH_CONTINUE;

std::optional<Kept> Find(Session& player, LadderType ladder);
Kept Require(Session& player, LadderType ladder);                  // refused without one
void Save(Session& player, LadderType ladder, const Kept& match);  // his game was heard of just now
void Close(Session& player, LadderType ladder);

void GiveUpOverdue(Session& player, int season);       // everybody's: who leaves a match for too long has lost it
bool TellGivenUp(Session& player, LadderType ladder);  // true once, when that has happened to him
}  // namespace Service::Ladder::OpenMatches
