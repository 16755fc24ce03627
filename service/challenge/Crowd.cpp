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

int PointsOfTwoGoodMatches(int goalType) { return goalType == runs ? 14 : goalType == hits ? 24 : 2; }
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
    goal.point += PointsOfTwoGoodMatches(goal.type);
    return goal;
}
}  // namespace Service::Challenge
