/*
 * Fills the answers about a neighbour's profile from his Deeds and, for the club's season, from
 * his Career. Zones and paths of the ball aren't in either; they are drawn from the account and
 * scaled by a number of games. Each answer is reckoned anew and nothing is written.
 */
#include "service/neighbours/Profiles.h"

#include "facts/missions/AchievementTables.h"
#include "runtime/base/Random.h"
#include "service/neighbours/Deeds.h"

namespace Service::Neighbours {
namespace {
// Everybody has corners of the strike zone that he likes.
std::vector<Net::USER_PLAYPATTERN_ZONE> ZonesOf(int account, int games) {
    constexpr float ballsOfAGame = 1.3f;  // in each part, by batters of one hand
    std::vector<Net::USER_PLAYPATTERN_ZONE> zones;
    // The seed leaves out games and mode, so his likes stay the same: more games only scale the
    // counts, and the profiles of different modes show the same pattern.
    Random habits(uint64_t(account), "neighbours' zones");
    for (uint8_t isPitcher : {0, 1})
        for (uint8_t isLeft : {0, 1})
            for (auto& [balls, hits] : zones.emplace_back(isPitcher, isLeft).locations) {
                // After 100 games this gives from 65 to 195 balls. Hits are a share of these
                // balls, from 12 to 40 percent, so they can't exceed them. Both draws come from
                // one sequence, and changing their order would change everybody's zones.
                balls = int(float(games) * ballsOfAGame * habits.Float(0.5f, 1.5f));
                hits = int(float(balls) * habits.Float(0.12f, 0.4f));
            }
    return zones;
}

// Works as ZonesOf does, with a seed of its own: 100 games put from 540 to 1260 balls into each
// direction.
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

// Each step is checked for itself against the deed it asks for, and a comparison that holds adds
// one.
int AchievementSteps(Session& player, int account) {
    const Deeds deeds(player);
    int steps = 0;
    for (auto& step : AchievementTBL::GetDatas())
        steps += deeds.Of(account, step.type, step.typeValue) >= step.countMax;
    return steps;
}

void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYBOARD_MYCLUB& answer) {
    const auto seasons = Career::Of(player.store(), account).SeasonsUntil(Day::Now());
    const auto& [win, draw, lose] = seasons.now;
    answer.seasonLevel = uint8_t(seasons.league);
    answer.seasonSeries = 1;
    // The match that comes next: after seven games this is round 8.
    answer.roundNumber = uint8_t(seasons.now.games() + 1);
    answer.win = uint8_t(win);
    answer.draw = uint8_t(draw);
    answer.lose = uint8_t(lose);
    answer.rank = uint8_t(seasons.rank);
}

// Opponents are numbered by their order in quickPlay, here and in the play patterns below, so
// reordering that list would put the tallies under other opponents.
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYBOARD_QUICKMATCH& answer) {
    const Deeds deeds(player);
    for (uint8_t opponent = 0; Mode mode : quickPlay) {
        const auto [win, draw, lose] = deeds.Played(account, mode);
        answer.tallies.push_back({opponent++, win, draw, lose});
    }
}

void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYPATTERN_MYCLUB& answer) {
    const Deeds deeds(player);
    answer.pitcher = deeds.Pitching(account, clubPlay);
    answer.batter = deeds.Batting(account, clubPlay);
    // The first batting figure serves as the number of games, so that zones and paths grow with
    // the record shown beside them.
    answer.zones = ZonesOf(account, answer.batter[0]);
    answer.paths = PathsOf(account, answer.batter[0]);
}

// The same as for the club, but with one mode at a time. The number must go up only after all four
// lists have got their entries for it.
void Tell(Session& player, int account, Net::A_ACCOUNT_PLAYPATTERN_QUICKMATCH& answer) {
    const Deeds deeds(player);
    for (uint8_t opponent = 0; Mode mode : quickPlay) {
        const auto batter = deeds.Batting(account, {mode});
        answer.pitchers.push_back({opponent, deeds.Pitching(account, {mode})});
        answer.batters.push_back({opponent, batter});
        for (auto& zone : ZonesOf(account, batter[0])) answer.zones.push_back({opponent, zone});
        for (auto& path : PathsOf(account, batter[0])) answer.paths.push_back({opponent, path});
        ++opponent;
    }
}
}  // namespace Service::Neighbours
