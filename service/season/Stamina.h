#pragma once
#include "service/club/Cards.h"

// The club's pitchers carry a game's work into the next ones.
namespace Service::Season::Stamina {
void PassDay(Cards::Owned& pitcher, int battersFaced);  // none, on a day off
void Reset(Session& player);                            // all are fresh
}  // namespace Service::Season::Stamina
