#pragma once
#include "net/wire/ReturnCode.h"
#include "protocol/packets/InventoryPackets.h"
#include "service/lobby/Announcements.h"
#include "service/server/Session.h"

namespace Service::Recruits {
// Into the club, or by mail when it is full. The code says which. Everybody hears of the greatest cards.
Net::ReturnCode Arrive(Session& player, CardNews way, int cardTID, Net::NEW_CARD& card);
}  // namespace Service::Recruits
