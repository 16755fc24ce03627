#pragma once
#include "runtime/base/Random.h"

// The chance of a match, all from its one seed. What is drawn for show never shifts a ruling.
namespace Tavo::Mechanism::Chance {
Random& rules();  // pitches, swings, managers
Random& field();  // the ball and the defense
Random& run();    // the runners
Random& look();   // signs, ceremonies, cuts, commentary, umpires

void Seed(uint64_t seed);
// Every turn has its own draws, however long the ceremony before it took.
void NextTurn();
uint64_t seed();
int turn();
}  // namespace Tavo::Mechanism::Chance

namespace Match {
namespace Chance = Tavo::Mechanism::Chance;
}
