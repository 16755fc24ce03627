#pragma once
#include "protocol/packets/InventoryPackets.h"
#include "service/server/Session.h"

// The cards that players own. Who has no club can't have any.
namespace Service::Cards {
bool hasClub(Session& player);
int Room(Session& player);  // for so many more; refused without a club
Net::NEW_CARD Add(Session& player, int cardTID, bool isTradeable);
}  // namespace Service::Cards
