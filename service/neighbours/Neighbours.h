#pragma once
#include "service/server/Session.h"

// Invented people, so that nobody has to play alone. They are never online. What others see of them stands in the store
// beside the players' accounts; their cards, and what they do meanwhile, are worked out when somebody looks.
namespace Service::Neighbours {
constexpr int firstAccount = 1'000'000;  // players' own accounts stay below
inline bool isOne(int64_t account) { return account > firstAccount; }

void MoveIn(Session& player);  // those who haven't yet
}  // namespace Service::Neighbours
