#pragma once
#include <array>
#include <optional>
#include <span>
#include <vector>

#include "cards/PlayerStat.h"
#include "runtime/object/Shared.h"

struct MyClubPlayerSkillListData;
struct MyClubPromoteData;
struct MyClubTutoringData;
struct PlayerData;

// What growth costs and may yield, from the tables alone. The screens show what these say, and the service does it.
// Experience and its price are MyClub::Training's.
namespace MyClub::Growth {
const std::array<PlayerStat, 6>& MainStats(bool isPitcher);
// The ratings of which a training raises one, all equally likely. Max is none chosen. Empty for a choice that the card
// or that type of training doesn't have.
std::vector<PlayerDetailStat> TrainedStats(bool isPitcher, int trainingType, PlayerStat stat, PlayerDetailStat detail);

std::vector<Row<MyClubPlayerSkillListData>> StartingSkills(bool isPitcher);  // each that fits, at its first level
Row<MyClubTutoringData> NextLesson(int cardKindTID, int skillTID);           // none without a skill or a next level

struct GivenCard {
    int cardKindTID = 0, baseOverall = 0, skillCount = 0;
};
struct TrainingYield {
    int64_t minTP = 0, maxTP = 0;
    int64_t addMinTP = 0, addMaxTP = 0;  // with the trainer; 0 without one
    int64_t money = 0;                   // the fee
};
bool YieldsTrainingPoints(const GivenCard& card);  // others add nothing
bool YieldsSkillPoints(const GivenCard& card);
int64_t WithTrainer(int64_t points, double trainerRate);
TrainingYield TrainingPointsFor(std::span<const GivenCard> cards, double trainerRate);
int64_t SkillPointsFor(std::span<const GivenCard> cards, int masteryPercent);

// The designs of the same player and season, one of each kind and the lowest first.
std::vector<Row<PlayerData>> UpgradeDesigns(const PlayerData& design);  // what he can grow into
std::vector<Row<PlayerData>> BasicDesigns(const PlayerData& design);    // what he grows from
int PromoteTypeOf(const PlayerData& design);                            // 0 for none
std::vector<Row<MyClubPromoteData>> UpgradeOutcomes(const PlayerData& design, int upgradeType);
bool IsUniqueUpgradeOffered(const PlayerData& design);  // only where its odds differ from the normal ones
Row<PlayerData> UpgradedDesign(const PlayerData& design, int growCardKindTID);

// In millionths of a percent, with the points of earlier failures. None for levels that the table doesn't have.
std::optional<int> EnhanceChance(int cardKindTID, int level, int materialLevel, int bonusPoints);
}  // namespace MyClub::Growth
