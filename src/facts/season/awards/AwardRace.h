#pragma once
#include <span>
#include <string>
#include <vector>

#include "cards/items/ItemUnit.h"
#include "cards/records/PlayerRecord.h"
#include "facts/season/awards/PlayerAwardManager.h"

class PlayerBase;

// The race for the awards, as its screens show it. Each page has its boards: one for each title, or each position.
namespace MyClub::Season {
class ScheduleManager;

ENUM(AwardPage, Pitcher, Batter, GoldenGloves)

struct Leader {
    Shared<PlayerBase> player;
    int teamTID = 0, ranking = 0;
    bool isOwn = false;
    std::string value;  // his record, or his points
    std::string owner;  // whose club he plays for, where that is another player's
};

namespace AwardRace {
std::span<const UnitEnum::PlayerRecord> TitlesOf(AwardPage page);  // of pitchers or batters
int BoardCount(AwardPage page);
std::string BoardName(AwardPage page, int board);  // "ERA", "SS"
// The first five, without those whose cards have gone.
std::vector<Leader> Leaders(ScheduleManager& league, AwardPage page, int board);

PlayerAwards HeldByClub(ScheduleManager& league, AwardPage page);
// What the first of them pays, and all others that pay the same item. Empty when none pays.
ItemUnit RewardOf(int level, const PlayerAwards& awards);
}  // namespace AwardRace
}  // namespace MyClub::Season
