#include "service/neighbours/Profiles.h"

#include "cards/records/PitcherRecord.h"
#include "facts/missions/AchievementTables.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "runtime/base/Random.h"
#include "service/account/Names.h"
#include "service/neighbours/Deeds.h"

namespace Service::Neighbours {
namespace {
// Of his matches: against the computer, anybody and friends.
constexpr std::array<Share, 3> quickShares{{{0, 0.28f}, {0.28f, 0.36f}, {0.36f, quickPlay.to}}};

Deeds AllOf(Session& player, int account) { return {account, ever, DayHere(player)}; }

// Everybody has corners of the strike zone that he likes.
std::vector<Net::USER_PLAYPATTERN_ZONE> ZonesOf(int account, int games) {
    constexpr float ballsOfAGame = 1.3f;  // in each part, by batters of one hand
    std::vector<Net::USER_PLAYPATTERN_ZONE> zones;
    Random habits(uint64_t(account), "neighbours' zones");
    for (uint8_t isPitcher : {0, 1})
        for (uint8_t isLeft : {0, 1})
            for (auto& [balls, hits] : zones.emplace_back(isPitcher, isLeft).locations) {
                balls = int(float(games) * ballsOfAGame * habits.Float(0.5f, 1.5f));
                hits = int(float(balls) * habits.Float(0.12f, 0.4f));
            }
    return zones;
}

std::vector<Net::USER_PLAYPATTERN_PATH> PathsOf(int account, int games) {
    constexpr float ballsToAField = 9;
    std::vector<Net::USER_PLAYPATTERN_PATH> paths;
    Random habits(uint64_t(account), "neighbours' paths");
    for (uint8_t isPitcher : {0, 1})
        for (int& balls : paths.emplace_back(isPitcher).directions)
            balls = int(float(games) * ballsToAField * habits.Float(0.6f, 1.4f));
    return paths;
}
}  // namespace

int AchievementSteps(Session& player, int account) {
    const Deeds all = AllOf(player, account);
    int steps = 0;
    for (auto& step : AchievementTBL::GetDatas()) steps += all.Of(step.type, step.typeValue) >= step.countMax;
    return steps;
}

// One season after the other, in a league of its strength.
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYBOARD_MYCLUB& answer) {
    constexpr int weakest = 58, perLeague = 5, leagues = 6, teams = 10;
    constexpr float worst = 0.35f, best = 0.65f;  // shares of games won
    const int league = std::clamp((answer.teamOverall - weakest) / perLeague + 1, 1, leagues);
    const int rounds = SeasonSettingDifficultTBL::GetData(league)->gameCount;
    const int games = AllOf(player, account).Counters(clubPlay, true)[0], played = games % rounds;
    Random luck(uint64_t(account) << 32 | uint64_t(games / rounds), "neighbours' seasons");
    const float form = luck.Value();
    answer.seasonLevel = uint8_t(league);
    answer.seasonSeries = 1, answer.roundNumber = uint8_t(played + 1);
    answer.win = uint8_t(float(played) * std::lerp(worst, best, form)), answer.lose = uint8_t(played - answer.win);
    answer.rank = uint8_t(teams - int(form * float(teams - 1)));
}

void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYBOARD_QUICKMATCH& answer) {
    for (uint8_t opponent = 0; Share share : quickShares) {
        const auto did = AllOf(player, account).Counters(share, true);
        answer.tallies.push_back({opponent++, did[+PitcherRecordType::Win], 0, did[+PitcherRecordType::Lose]});
    }
    // What players have won against him, he has lost.
    for (auto [opponent, win, draw, lose] : player.store().Rows<size_t, int, int, int>(
             "SELECT opponent, sum(hasLeft OR ownScore < otherScore), sum(NOT hasLeft AND ownScore = otherScore),"
             " sum(NOT hasLeft AND ownScore > otherScore) FROM quickMatchGame WHERE opponent > 0 AND opponentName = ?"
             " GROUP BY opponent",
             Names::Of(player.store(), account))) {
        auto& tally = answer.tallies.at(opponent);
        tally.win += win, tally.draw += draw, tally.lose += lose;
    }
}

void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYPATTERN_MYCLUB& answer) {
    answer.pitcher = AllOf(player, account).Counters(clubPlay, true);
    answer.batter = AllOf(player, account).Counters(clubPlay, false);
    answer.zones = ZonesOf(account, answer.batter[0]), answer.paths = PathsOf(account, answer.batter[0]);
}

void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYPATTERN_QUICKMATCH& answer) {
    for (uint8_t opponent = 0; Share share : quickShares) {
        const auto batter = AllOf(player, account).Counters(share, false);
        answer.pitchers.push_back({opponent, AllOf(player, account).Counters(share, true)});
        answer.batters.push_back({opponent, batter});
        for (auto& zone : ZonesOf(account, batter[0])) answer.zones.push_back({opponent, zone});
        for (auto& path : PathsOf(account, batter[0])) answer.paths.push_back({opponent, path});
        ++opponent;
    }
}
}  // namespace Service::Neighbours
