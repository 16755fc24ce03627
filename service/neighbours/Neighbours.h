#pragma once
#include "account/NeighbourRules.h"
#include "service/server/Session.h"

// Invented people, so that nobody has to play alone. Their names, emblems and teams stand in the store beside the
// players'. All that changes is reckoned when somebody looks: Lives.h.
namespace Service::Neighbours {
using User::Neighbour::firstAccount, User::Neighbour::isOne;

void MoveIn(Session& player);    // those who haven't yet
void FollowTable(Store& store);  // whose name has changed there takes the new one, unless a player has it
}  // namespace Service::Neighbours
