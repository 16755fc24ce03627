// What a season pays at the end of its pennant race and of its post-season. Each prize belongs to the step that leaves
// its stage, so it is paid once. The answers have no room for it: it comes by letter.
#include "facts/season/SeasonRewardRules.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "service/missions/Missions.h"
#include "service/season/Records.h"
#include "service/season/Stamina.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

namespace Service::Season {
namespace {
using namespace Net;
using Mail::From;

State RequireStage(Session& player, SeriesType stage) {
    const State state = Require(player);
    if (state.stage != stage) throw Refusal{E_UNKNOWN};
    return state;
}

void SendPrize(Session& player, From from, const auto& row) {
    if (row && row->rewardItem.itemTID > 0 && row->rewardItem.itemCount > 0)
        Mail::Send(player, from, row->rewardItem.itemTID, row->rewardItem.itemCount);
}

// By its own records, whomever the game has named.
std::vector<PlayerAwardType> AwardsOfClub(Session& player, const State& state) {
    const auto lines = Records::All(player, Records::Span::PennantRace);
    return WonByOwnTeam(Records::RaceOf(player, state, lines));
}

// One letter for all that pay in the same item.
void PayAwards(Session& player, int level, const std::vector<PlayerAwardType>& awards) {
    std::map<int, int64_t> items;
    for (PlayerAwardType award : awards)
        if (auto row = SeasonPlayerRewardTBL::GetData(level, award, 1); row && row->rewardItem.itemTID > 0)
            items[row->rewardItem.itemTID] += row->rewardItem.itemCount;
    for (auto [item, count] : items) Mail::Send(player, From::SeasonAwards, item, count);
}

// The level counts as played, and what that opens is open.
State Conclude(Session& player, State state, bool hasWon) {
    auto result = Levels(player).GetData(state.level);
    if (hasWon && !result.isFirstWin)
        SendPrize(player, From::FirstTitle, SeasonWinFirstRewardTBL::GetData(state.level, 1));
    SaveLevel(player, state.level, {result.winCount + hasWon, result.playCount + 1, result.isFirstWin || hasWon});
    if (hasWon) Missions::Count(player, MissionType::WinTitle, 1, state.level);
    state.stage = SeriesType::SeasonResult;
    return state;
}

const Handler pennantPrizes([](Session& player, const R_SEASON_REWARD&, A_SEASON_REWARD& answer) {
    State state = RequireStage(player, SeriesType::PennantResult);
    auto level = SeasonSettingDifficultTBL::GetData(state.level);
    if (level->isGameReward) {
        SendPrize(player, From::PennantRace, SeasonPennantRaceRewardTBL::GetData(state.level, state.pennantRank));
        PayAwards(player, state.level, AwardsOfClub(player, state));
    }
    Missions::Count(player, MissionType::FinishPennantRace, 1, state.level);
    Stamina::Reset(player);
    state.stage = state.isPostSeason ? SeriesType::PostSeason_C : SeriesType::SeriesResult;
    state.round = 1;
    if (!level->isHasPostSeason) state = Conclude(player, state, state.pennantRank == 1);
    Save(player, state);
    answer.seriesType = uint8_t(state.stage);
    return S_SUCCESS;
});

const Handler postSeasonPrizes([](Session& player, const R_SEASON_POSTSEASON_REWARD&,
                                  A_SEASON_POSTSEASON_REWARD& answer) {
    State state = RequireStage(player, SeriesType::SeriesResult);
    const bool isChampion = state.seriesRank == MyClub::Utility::championRank;
    if (SeasonSettingDifficultTBL::GetData(state.level)->isGameReward) {
        const int place = MyClub::Utility::PlaceOfSeriesRank(state.seriesRank);
        SendPrize(player, From::PostSeason, SeasonPostSeasonRewardTBL::GetData(state.level, place));
        if (isChampion) PayAwards(player, state.level, {PlayerAwardType::Series_MVP});  // he is always the champion's
    }
    state = Conclude(player, state, isChampion);
    Save(player, state);
    answer.seriesType = uint8_t(state.stage);
    return S_SUCCESS;
});

const Handler seasonEnd([](Session& player, const R_SEASON_END&, A_SEASON_END& answer) {
    const State state = RequireStage(player, SeriesType::SeasonResult);
    End(player, state);
    Stamina::Reset(player);
    answer = {uint8_t(SeriesType::SeasonEnd), uint8_t(state.level)};
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Season
