#include "facts/season/SeasonPrizes.h"

#include "cards/items/ItemRules.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonRewardRules.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/awards/AwardRace.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"

namespace MyClub::Season::Prizes {
namespace {
using Utility::scheduleMgr;

ItemUnit ItemOf(const auto& row) { return row ? row->rewardItem : ItemUnit(); }
int PostSeasonPlace() { return Utility::PlaceOfSeriesRank(scheduleMgr().scheduleInfo.seriesRank); }

void AddTo(ItemUnit& sum, const ItemUnit& prize) {
    if (sum.isValid())
        sum.AddCount(prize);
    else
        sum = prize;
}
}  // namespace

ItemUnit ForAward(PlayerAwardType type) {
    return ItemOf(SeasonPlayerRewardTBL::GetData(scheduleMgr().level(), type, 1));
}

ItemUnit ForAwards(const PlayerAwards& awards) { return AwardRace::RewardOf(scheduleMgr().level(), awards); }

ItemUnit ForPennantRank(int rank) { return ItemOf(SeasonPennantRaceRewardTBL::GetData(scheduleMgr().level(), rank)); }

ItemUnit ForPostSeason() {
    return ItemOf(SeasonPostSeasonRewardTBL::GetData(scheduleMgr().level(), PostSeasonPlace()));
}

ItemUnit OfFirstTitle() {
    const int level = scheduleMgr().level();
    if (Utility::seasonMgr().levelMgr.GetData(level).isFirstWin) return {};
    return ItemOf(SeasonWinFirstRewardTBL::GetData(level, 1));
}

ItemUnit ForFirstTitle() { return PostSeasonPlace() == 1 ? OfFirstTitle() : ItemUnit(); }

ItemUnit Total() {
    ScheduleManager& league = scheduleMgr();
    auto level = SeasonSettingDifficultTBL::GetData(league.level());
    if (!level || !level->isGameReward) return {};
    ItemUnit sum = ForAwards(league.playerAwardMgr().GatherAwardPlayers(1, league.userTeamTID()));
    if (level->gameCount) AddTo(sum, ForPennantRank(league.scheduleInfo.pennantRaceRank));
    if (level->isHasPostSeason) AddTo(sum, ForPostSeason());
    return sum;
}

std::string Name(const ItemUnit& prize) { return Items::Utility::GetItemNameWithCount(prize.itemTID, prize.itemCount); }
}  // namespace MyClub::Season::Prizes
