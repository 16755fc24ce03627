#include "service/season/Wages.h"

#include <numeric>

#include "facts/season/tables/SeasonDefineTBL.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/club/Staff.h"
#include "service/season/Rounds.h"
#include "service/server/Daily.h"

namespace Service::Season {
namespace {
using ::Mastery::EffectType;

constexpr int lineupExpOfAGame = 15, farmExpOfAGame = 10;

bool TakeFromAllowance(Session& player) {
    const int allowance = SeasonDefineTBL::GetData(SeasonDefineData::SeasonPlayerExpPossibleGameCount);
    if (PaidGames(player) >= allowance + AddedGames(player)) return false;
    Daily::Add(player.store(), player.account, Daily::Thing::PaidGame);
    return true;
}

// Whoever begins a game himself and leaves it to the computer is paid like one who watches.
bool isPlayedByHand(const Round& round) {
    constexpr int leastBallsInPlay = 12;  // off his bat and his pitches: a quarter of a game's
    int balls = 0;
    for (auto& path : round.pattern.paths) balls += std::reduce(path.directions.begin(), path.directions.end());
    return round.playType == Net::playedByHand && balls >= leastBallsInPlay;
}

int Raised(int amount, double rate) { return int(std::lround(amount * (1 + rate))); }
}  // namespace

int PaidGames(Session& player) { return Daily::Count(player.store(), player.account, Daily::Thing::PaidGame); }

int AddedGames(Session& player) { return Daily::Count(player.store(), player.account, Daily::Thing::AddedGame); }

void AddGames(Session& player, int games) {
    Daily::Add(player.store(), player.account, Daily::Thing::AddedGame, 0, games);
}

Wages Wages::Claim(Session& player, const State& state, const Round& round) {
    using Result = SeasonResultGameData;
    const int lead = round.game.Lead(state.teamTID);
    const int result = lead > 0 ? Result::win : lead < 0 ? Result::lose : Result::draw;
    auto level = SeasonSettingDifficultTBL::GetData(state.level);
    auto exp = SeasonResultGameTBL::GetData(state.level, round.playType, result);
    auto pay = SeasonResultGameTBL::GetData(
        state.level, isPlayedByHand(round) ? Net::playedByHand : Net::playedBySimulation, result);
    if (!level || !level->isGameReward || !exp || !pay || !TakeFromAllowance(player)) return {};

    const int goldPercent = Mastery::MatchGold(player, round.game.homeTID == state.teamTID);
    const double veteran = Mastery::Increase(player, EffectType::AdviceOfVeteran) / 100.0;
    return {.gold = pay->goldValue,
            .masteryGold = pay->goldValue * goldPercent / 100,
            .accountExp = exp->expValue,
            .lineupExp = Raised(lineupExpOfAGame, veteran),
            .farmExp = Raised(farmExpOfAGame, veteran + Staff::Rate(player, MyClub::StaffKind::Farm))};
}

std::vector<Net::GAMEMONEY> Wages::PayGold(Session& player, std::vector<Net::MATCH_REWARD>& told) const {
    if (!gold) return {};
    Wallet::Add(player, MoneyType::Gold, gold + masteryGold);
    told.push_back({Net::MATCH_REWARD::goldForResult, gold});
    if (masteryGold) told.push_back({Net::MATCH_REWARD::goldForMastery, masteryGold});
    return {{.moneyType = +MoneyType::Gold, .value = gold + masteryGold}};
}

int Wages::Teach(Cards::Owned& card) const {
    if (card.place.list == RosterType::Inven) return 0;
    return card.Learn(card.place.list == RosterType::Lineup ? lineupExp : farmExp);
}
}  // namespace Service::Season
