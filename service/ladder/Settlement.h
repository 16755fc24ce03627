#pragma once
#include "protocol/packets/LadderPackets.h"
#include "service/ladder/Ladder.h"

// The end of a season: once for everybody, and once for each player when he comes to hear of it.
namespace Service::Ladder::Settlement {
void Close(Session& player, const Season& ended, int next);  // all clubs go on into that one
// What they lost on that way in weeks that never passed.
void GiveBack(Session& player, int ended, int next, int weeks);

// His prizes of the seasons that are over, into his letters. Tells of the last one; nothing when all are paid.
std::optional<Net::E_VERSUS_SEASON_REWARD> PayOff(Session& player, LadderType ladder, const Season& now);
int LastRank(Session& player, int64_t account, LadderType ladder);  // with which he ended a season last; 0 without one
}  // namespace Service::Ladder::Settlement
