#pragma once
#include "service/club/Cards.h"

namespace Service::Neighbours {
constexpr float ofALevel = 0.67f, ofATraining = 1 / 12.0f;  // what a card's growth adds to its overall
float CardOverall(const Cards::Owned& card);

// Gives him the place of the weakest who plays where he does, if he is better. Nobody is in a lineup twice, as himself
// of another year either.
bool TakePlace(std::vector<Cards::Owned>& lineup, Cards::Owned newcomer);
}  // namespace Service::Neighbours
