#pragma once
#include <optional>

#include "match/presentation/ball/BallOnField.h"

// The ball once the game has done with it. A pitch that hits the batter falls off his ribs and rolls away: the game
// leaves it to the catcher. A home run jumps off the hands of those who sit where it comes down, and then somebody has
// it: the game lets it fall on through them.
class FallingBall {
public:
    static std::optional<FallingBall> Begin(const BallOnField& ball);

    bool isOver() const;  // the game has another one
    Vec3 Fall();          // to where it is a step later

    Vec3 place{0};
    bool isPitch = false;
    bool isTaken = false;  // a home run, by a spectator or the lawn

private:
    Vec3 velocity{0};
    float ground = 0;
};
