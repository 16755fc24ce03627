#pragma once
#include "protocol/packets/PlacementPackets.h"
#include "service/ladder/Ladder.h"

// The matches against the computer that place a club on a ladder, once for all its seasons.
namespace Service::Ladder::Placement {
using Match = Net::VERSUS_BRIEF::Placement;

std::vector<Match> Played(Session& player, LadderType ladder);
bool isOver(Session& player, LadderType ladder);  // the club has its place
void GiveUp(Session& player, LadderType ladder);  // one that was begun and left is lost: it can't be taken up again

struct Untold {
    bool hasLeft = false, isPlaced = false;
};
Untold TakeNews(Session& player, LadderType ladder);  // since it was last asked for
}  // namespace Service::Ladder::Placement
