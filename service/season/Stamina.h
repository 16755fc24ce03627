#pragma once
#include "service/club/Cards.h"

// The club's pitchers carry a game's work into the next ones.
namespace Service::Season::Stamina {
struct State {
    int used = 0, fatigue = 0;
};

void PassDay(Cards::Owned& pitcher, State afterGame);  // no worse than he came, on a day off
void Reset(Session& player);                           // all are fresh
}  // namespace Service::Season::Stamina
