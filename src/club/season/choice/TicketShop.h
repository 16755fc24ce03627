#pragma once
#include "runtime/object/Action.h"

namespace MyClub::Season {
// Tells that something is missing, and asks whether to look for it in the shop. onLeave: he goes there.
void OfferTicketShop(int missingTextID, Action<> onLeave);
}  // namespace MyClub::Season
