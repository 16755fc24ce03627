#pragma once
#include "facts/club/equipment/EquipType.h"
#include "service/server/Session.h"

// The uniform and the patch of a club. Such an item's count is its hours, which begin when it is first worn.
namespace Service::TeamWear {
MyClub::EquipType Discard(Session& player, int itemUID);  // he has thrown it away: what the team wore it as
}  // namespace Service::TeamWear
