#pragma once
#include "runtime/object/Action.h"

// What opens by itself comes one thing at a time. First the day's stamp cards, and after a new player's the tutorial of
// the growth missions: those follow each other. Whatever else would like to be seen lines up here.
namespace Welcome {
// In the order of their turns
enum class Step { NewLevels, UnlockedOffer, DashBoard, Tour, TimeLimitedOffer, Max };

void BeginVisit();  // the player has come to the lobby
bool isStamping();  // a stamp card for having come is open, or on its way

// Opens it as soon as nothing else asks for the player's attention. Of one step only the latest waits.
void Add(Step step, Action<> open);
}  // namespace Welcome
