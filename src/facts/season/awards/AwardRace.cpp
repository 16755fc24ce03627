#include "facts/season/awards/AwardRace.h"

#include "cards/records/RecordUtility.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonRewardTables.h"

namespace MyClub::Season::AwardRace {
static constexpr size_t leaderCount = 5;

std::span<const UnitEnum::PlayerRecord> TitlesOf(AwardPage page) {
    using enum UnitEnum::PlayerRecord;
    static constexpr UnitEnum::PlayerRecord pitching[] = {P_Win, P_ERA, P_PStrikeOut, P_Inning, P_Hold, P_Save, P_WHIP};
    static constexpr UnitEnum::PlayerRecord batting[] = {B_AVG, B_HIT, B_Homerun, B_SB, B_RBI, B_Runs, B_SLG, B_OBP};
    if (page == AwardPage::Pitcher) return pitching;
    return batting;
}

int BoardCount(AwardPage page) {
    return page == AwardPage::GoldenGloves ? +PlayerPosition::RF + 1 : int(TitlesOf(page).size());
}

std::string BoardName(AwardPage page, int board) {
    if (page == AwardPage::GoldenGloves) return Manage::Utility::GetPositionNameENG(PlayerPosition(board));
    return Manage::Record::Utility::GetRecordName(TitlesOf(page)[size_t(board)]);
}

std::vector<Leader> Leaders(ScheduleManager& league, AwardPage page, int board) {
    std::vector<Leader> leaders;
    auto add = [&](const IRecord& record, int ranking, std::string value) {
        if (auto card = league.teamMgr.FindPlayer(record.teamTID, record.uniqueID))
            leaders.push_back(
                {card, record.teamTID, ranking, record.teamTID == league.userTeamTID(), std::move(value)});
    };
    if (page == AwardPage::GoldenGloves) {
        auto& players = league.playerPosRanking().FindPlayerPosInfo(PlayerPosition(board));
        for (size_t i = 0; i < std::min(players.size(), leaderCount); ++i)
            add(*players[i].record, int(i) + 1, Manage::Utility::GetNumberString(players[i].point));
        return leaders;
    }
    auto title = TitlesOf(page)[size_t(board)];
    for (auto& ranker : league.playerRecRanking().GetTopPlayers(title, leaderCount))
        add(*ranker.record, ranker.ranking, Manage::Record::Utility::GetRecordValueString(title, ranker.record.get()));
    return leaders;
}

PlayerAwards HeldByClub(ScheduleManager& league, AwardPage page) {
    using enum PlayerAwardType;
    auto [first, last] = page == AwardPage::Pitcher  ? std::pair(Pitcher_Win, Pitcher_Hold)
                         : page == AwardPage::Batter ? std::pair(Batter_AVG, Batter_SLG)
                                                     : std::pair(Golden_P, Golden_DH);
    return league.playerAwardMgr().GatherAwardPlayers(first, last, 1, league.userTeamTID());
}

ItemUnit RewardOf(int level, const PlayerAwards& awards) {
    ItemUnit sum;
    for (auto& award : awards) {
        auto row = SeasonPlayerRewardTBL::GetData(level, award.type, award.ranking);
        if (row && sum.itemTID == 0)
            sum = row->rewardItem;
        else if (row && row->rewardItem.itemTID == sum.itemTID && row->rewardItem.itemCount > 0)
            sum.itemCount += row->rewardItem.itemCount;
    }
    return sum;
}
}  // namespace MyClub::Season::AwardRace
