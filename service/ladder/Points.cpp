#include "service/ladder/Points.h"

#include "facts/club/MyClubCommonDefineTBL.h"

namespace Service::Ladder {
namespace {
constexpr int even = 20, least = 5, most = 35;  // points for a match
constexpr int gapPerPoint = 20;
constexpr int forStreak = 5;
constexpr int middle = 1000;

int Rule(MyClubCommonDefineData rule) { return MyClubCommonDefineTBL::GetData(rule); }

int Move(Standing& standing, int points) {
    const int before = standing.points;
    standing.points = std::clamp(before + points, Rule(MyClubCommonDefineData::VersusGradePointMin),
                                 Rule(MyClubCommonDefineData::VersusGradePointMax));
    return standing.points - before;
}

Gain Lose(Standing& standing, int points) {
    ++standing.lose;
    ++standing.loseRow;
    standing.winRow = 0;
    return {Move(standing, -points)};
}
}  // namespace

Outcome OutcomeOf(int lead) { return lead > 0 ? Outcome::Won : lead < 0 ? Outcome::Lost : Outcome::Drawn; }

Gain Count(Standing& standing, Outcome outcome, int opponentPoints) {
    const int gap = (opponentPoints - standing.points) / gapPerPoint;
    if (outcome == Outcome::Lost) return Lose(standing, std::clamp(even - gap, least, most));
    if (outcome == Outcome::Drawn) {
        ++standing.draw;
        standing.winRow = standing.loseRow = 0;
        return {Move(standing, std::clamp(gap, -least, least))};
    }
    ++standing.win;
    ++standing.winRow;
    standing.loseRow = 0;
    standing.bestRow = std::max(standing.bestRow, standing.winRow);
    Gain gain{Move(standing, std::clamp(even + gap, least, most))};
    if (standing.winRow >= Rule(MyClubCommonDefineData::WinStreakRewardStandard))
        gain.forStreak = Move(standing, forStreak);
    return gain;
}

Gain Forfeit(Standing& standing) {
    ++standing.forfeit;
    return Lose(standing, most);
}

int PointsAfterPlacement(int wins) {
    constexpr int withoutWins = 850, perWin = 100;  // the next defeat doesn't cost the grade at once
    return withoutWins + perWin * wins;
}

int PointsOfNextSeason(int points) {
    constexpr int keptPercent = 85;
    return middle + (points - middle) * keptPercent / 100;
}
}  // namespace Service::Ladder
