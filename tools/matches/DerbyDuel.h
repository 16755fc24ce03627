#pragma once
#include <cstdint>
#include <string>

namespace Match {
// The player's turn in a duel of the home run derby, whole, whatever his opponent has hit. He swings so late at every
// pitch, in real seconds, and lets one go whenever his focus is below a share.
std::string PlayDerbyTurn(uint64_t seed, float lateness, float leastFocus);
}  // namespace Match
