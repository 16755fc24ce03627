#pragma once
#include "protocol/packets/LoadPackets.h"
#include "service/championship/Cup.h"

namespace Service::Cups {
Net::E_LOAD_CHAMP_SERVER_INFO LoadOf(Session& player);  // what he takes part in, and where it is

// What a championship came to that ended without him: once, before he can join another.
void TellMissed(Session& player);

// For the two kinds of championships.
std::vector<Net::GAMEMONEY> PayFee(Session& player, const Cup& cup);
}  // namespace Service::Cups
