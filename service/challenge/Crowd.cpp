#include "service/challenge/Crowd.h"

#include "runtime/base/Dates.h"
#include "runtime/base/Random.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Challenge {
namespace {
// On the others one player more can turn the day.
int PointsLeftToOthers(int goalType, Random& luck) {
    constexpr float daysWon = 1 / 3.0f;
    const int twoGoodMatches = goalType == runs ? 14 : goalType == hits ? 24 : 2;
    return luck.Chance(daysWon) ? -luck.Int(0, twoGoodMatches) : luck.Int(1, twoGoodMatches + 1);
}

bool hasRanker(int day) {
    constexpr int wednesday = 3;
    return DateTime{day * TimeSpan::perDay}.dayOfWeek() != wednesday;
}
}  // namespace

std::vector<CrowdMatch> MatchesOf(int account, int day, double dayGone) {
    constexpr float comes = 1 / 6.0f;  // so few that one player more can turn a day
    constexpr int mostMatches = 3;
    constexpr float firstHour = 0.25f;  // nobody plays at night
    constexpr float winRate = 0.45f;
    std::vector<CrowdMatch> matches;
    Random luck(uint64_t(day) << 32 | uint64_t(account), "challengers");
    if (!luck.Chance(comes) || !hasRanker(day)) return matches;
    for (int left = luck.Int(1, mostMatches + 1); left > 0; --left) {
        const bool isPlayed = luck.Float(firstHour, 1) <= float(dayGone);
        const CrowdMatch match{luck.Int(1, 8), luck.Int(4, 13), luck.Chance(winRate)};
        if (isPlayed) matches.push_back(match);
    }
    return matches;
}

std::vector<Challenger> CrowdOf(int day, int rankerAccount, int goalType, double dayGone) {
    std::vector<Challenger> crowd;
    for (auto& who : NeighbourTBL::GetDatas()) {
        if (who.accountID == rankerAccount) continue;
        Challenger challenger{who.accountID};
        for (auto& match : MatchesOf(who.accountID, day, dayGone)) {
            ++challenger.matches;
            challenger.point += match.PointsFor(goalType);
        }
        if (challenger.matches) crowd.push_back(challenger);
    }
    return crowd;
}

int GoalTypeOf(int day) { return runs + day % wins; }

int GoalPointOf(int day, int rankerAccount, int goalType) {
    int reached = 0;
    for (auto& challenger : CrowdOf(day, rankerAccount, goalType, 1)) reached += challenger.point;
    Random luck(uint64_t(day), "rankers' goals");
    return std::max(1, reached + PointsLeftToOthers(goalType, luck));
}
}  // namespace Service::Challenge
