#pragma once
#include "service/server/Session.h"

// Invented people, so that nobody has to play alone. Their names, emblems and teams stand in the store beside the
// players'. All that changes is reckoned when somebody looks: Lives.h.
namespace Service::Neighbours {
constexpr int firstAccount = 1'000'000;  // players' own accounts stay below
inline bool isOne(int64_t account) { return account > firstAccount; }

void MoveIn(Session& player);  // those who haven't yet
}  // namespace Service::Neighbours
