#pragma once
#include "service/server/Session.h"

// The free agents whom each club's scouts bring, others each day.
namespace Service::Scouting {
void Renew(Session& player);  // brings others at once
}  // namespace Service::Scouting
