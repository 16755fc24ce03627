#pragma once
#include <cstdint>

// Invented people, so that nobody has to play alone: the service has them live, the player's machine plays for them.
namespace User::Neighbour {
constexpr int firstAccount = 1'000'000;  // players' own accounts stay below
inline bool isOne(int64_t account) { return account > firstAccount; }
}  // namespace User::Neighbour
