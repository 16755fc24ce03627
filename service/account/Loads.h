#pragma once
#include "service/server/Session.h"

namespace Service {
// Tells a player who has logged in all that is his.
void SendLoads(Session& player);
}  // namespace Service
