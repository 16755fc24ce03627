#pragma once
#include "net/wire/ReturnCode.h"
#include "protocol/packets/InventoryPackets.h"
#include "service/server/Session.h"

namespace Service::Recruits {
// As CommonBroadCastTBL tells them.
enum class By { Scouting = 2102, Trade = 2103 };

// Into the club, or by mail when it is full. The code says which. Everybody hears of the greatest cards.
Net::ReturnCode Arrive(Session& player, By way, int cardTID, Net::NEW_CARD& card);
}  // namespace Service::Recruits
