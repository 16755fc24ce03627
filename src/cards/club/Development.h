#pragma once
#include "cards/PlayerBase.h"

namespace MyClub {
// What a club has made of a card, as packets and the store tell it.
struct Development {
    int trainingExp = 0, trainingCount = 0;
    const std::array<uint8_t, 21>& trainingStats;  // by PlayerDetailStat
    const std::array<int32_t, 3>& skillTIDs;
    int enhanceCount = 0, enhancePoint = 0;
};
void Develop(PlayerBase& card, const Development& made);
void SetEnhancement(PlayerBase& card, int count, int point);  // its ratings follow
}  // namespace MyClub
