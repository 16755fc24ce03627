#pragma once
#include "service/club/Cards.h"

namespace Service::Neighbours {
constexpr float ofALevel = 0.67f, ofATraining = 1 / 12.0f;  // what a card's growth adds to its overall
float CardOverall(const Cards::Owned& card);

// Whose place he would get: the weakest has it who plays where he does. None when he isn't better. Nobody is in a
// lineup twice, as himself of another year either.
const Cards::Owned* PlaceFor(const Cards::Owned& newcomer, const std::vector<Cards::Owned>& lineup);
bool TakePlace(std::vector<Cards::Owned>& lineup, Cards::Owned newcomer);  // false when there is none for him
}  // namespace Service::Neighbours
