/*
 * Derives four separate streams of chance from one seed, three of them anew each turn.
 */
#include "engine/core/Chance.h"

namespace Tavo::Mechanism::Chance {
namespace {
uint64_t matchSeed = 0;
int turns = 0;
Random forRules(0, "rules"), forField(0, "field"), forRun(0, "run"), forLook(0, "look");

void SeedTurn() {
    Random ofMatch(matchSeed, "turns");
    // Drawn in a statement of its own, so that the first draw is surely the high half. The same
    // seed and turn number always give the same streams, however many draws earlier turns made.
    const uint64_t first = uint64_t(ofMatch.Next()) << 32;
    const uint64_t ofTurn = (first | ofMatch.Next()) + turns;
    forRules = Random(ofTurn, "rules");
    forField = Random(ofTurn, "field");
    forRun = Random(ofTurn, "run");
}
}  // namespace

Random& rules() { return forRules; }
Random& field() { return forField; }
Random& run() { return forRun; }
Random& look() { return forLook; }

void Seed(uint64_t seed) {
    matchSeed = seed;
    turns = 0;
    forLook = Random(seed, "look");
    SeedTurn();
}

void NextTurn() {
    ++turns;
    SeedTurn();
}

uint64_t seed() { return matchSeed; }
int turn() { return turns; }
}  // namespace Tavo::Mechanism::Chance
