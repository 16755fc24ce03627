#pragma once
#include "protocol/packets/LoadPackets.h"
#include "service/server/Session.h"

// Passes that give something on each day that the player comes.
namespace Service::Vip {
Net::E_LOAD_GAMEINFO::Vip Of(Session& player);  // of number 0 when he has none
void Begin(Session& player, int vipTID);
void GiveToday(Session& player);  // once a day
}  // namespace Service::Vip
