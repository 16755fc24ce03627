#include "service/season/Wages.h"

#include <cmath>
#include <numeric>

#include "facts/season/SeasonRewardRules.h"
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
    if (PaidGames(player) >= MyClub::Utility::GamesThatPay(AddedGames(player))) return false;
    Daily::Add(player.store(), player.account, Daily::Thing::PaidGame);
    return true;
}

int BallsInPlay(const Net::MATCH_PLAYPATTERN& pattern) {
    int balls = 0;
    for (auto& path : pattern.paths) balls += std::reduce(path.directions.begin(), path.directions.end(), 0);
    return balls;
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
    auto row = SeasonResultGameTBL::GetData(state.level, round.playType, result);
    if (!level || !level->isGameReward || !row || !TakeFromAllowance(player)) return {};

    const int gold = round.playType == Net::playedByHand
                         ? SeasonResultGameTBL::GoldByHand(state.level, result, BallsInPlay(round.pattern))
                         : row->goldValue;
    const int goldPercent = Mastery::MatchGold(player, round.game.homeTID == state.teamTID);
    const double veteran = Mastery::Increase(player, EffectType::AdviceOfVeteran) / 100.0;
    return {.gold = gold,
            .masteryGold = gold * goldPercent / 100,
            .accountExp = row->expValue,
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
