#pragma once
#include "service/ladder/Ladder.h"

// What matches do to a club's points.
namespace Service::Ladder {
enum class Outcome : uint8_t { Won, Lost, Drawn };  // as packets and the store number them
Outcome OutcomeOf(int lead);

struct Gain {
    int forResult = 0, forStreak = 0;
};
// Counts a match against a club with that many points.
Gain Count(Standing& standing, Outcome outcome, int opponentPoints);
// One that was given up costs the most that any defeat does.
Gain Forfeit(Standing& standing);

int PointsAfterPlacement(int wins);
int PointsOfNextSeason(int points);  // a step back to where most clubs are
}  // namespace Service::Ladder
