#pragma once
#include "service/server/Session.h"

namespace Service {
// Everybody hears who got one of the greatest cards. The type is one of CommonBroadCastTBL.
void AnnounceCard(Session& player, int broadcastType, int cardTID);
}  // namespace Service
