#include "service/challenge/Crowd.h"

#include "runtime/base/Random.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Challenge {
namespace {
int PointsOfAMatch(int goalType, Random& luck) {
    switch (goalType) {
        case runs: return luck.Int(1, 8);
        case hits: return luck.Int(4, 13);
        default: return luck.Chance(0.45f);
    }
}

// One day in three they reach the goal alone. On the others one player more can turn the day.
int PointsLeftToOthers(int goalType, Random& luck) {
    constexpr float daysWon = 1 / 3.0f;
    const int twoGoodMatches = goalType == runs ? 14 : goalType == hits ? 24 : 2;
    return luck.Chance(daysWon) ? -luck.Int(0, twoGoodMatches) : luck.Int(1, twoGoodMatches + 1);
}
}  // namespace

std::vector<Challenger> CrowdOf(int rankerUID, int rankerAccount, int goalType, double dayGone) {
    constexpr float comes = 1 / 6.0f;  // so few that one player more can turn a day
    constexpr int mostMatches = 3;
    constexpr float firstHour = 0.25f;  // nobody plays at night
    std::vector<Challenger> crowd;
    for (auto& who : NeighbourTBL::GetDatas()) {
        if (who.accountID == rankerAccount) continue;
        Random luck(uint64_t(rankerUID) << 32 | uint64_t(who.accountID), "challengers");
        if (!luck.Chance(comes)) continue;
        Challenger challenger{who.accountID};
        for (int matches = luck.Int(1, mostMatches + 1); matches > 0; --matches) {
            const bool isPlayed = luck.Float(firstHour, 1) <= float(dayGone);
            const int points = PointsOfAMatch(goalType, luck);
            if (isPlayed) ++challenger.matches, challenger.point += points;
        }
        if (challenger.matches) crowd.push_back(challenger);
    }
    return crowd;
}

Goal GoalOf(int rankerUID, int rankerAccount) {
    Goal goal{runs + rankerUID % wins};
    for (auto& challenger : CrowdOf(rankerUID, rankerAccount, goal.type, 1)) goal.point += challenger.point;
    Random luck(uint64_t(rankerUID), "rankers' goals");
    goal.point = std::max(1, goal.point + PointsLeftToOthers(goal.type, luck));
    return goal;
}
}  // namespace Service::Challenge
