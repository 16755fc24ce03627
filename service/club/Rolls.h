#pragma once
#include "cards/growth/GrowthRules.h"

class Random;

// All that chance decides about a card, by the odds that the screens show.
namespace Service::Rolls {
bool Succeeds(int64_t odds);                              // in millionths of a percent
std::array<int32_t, 3> Skills(const PlayerData& design);  // of a new card, all different
std::array<int32_t, 3> Skills(const PlayerData& design, Random& luck);
PlayerDetailStat TrainedStat(const std::vector<PlayerDetailStat>& choice);
int64_t TrainingPoints(std::span<const MyClub::Growth::GivenCard> cards, double trainerRate);
Row<MyClubPromoteData> Upgrade(const std::vector<Row<MyClubPromoteData>>& outcomes);  // none when none has a chance
}  // namespace Service::Rolls
