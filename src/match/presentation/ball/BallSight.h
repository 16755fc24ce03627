#pragma once
#include "runtime/base/Math.h"

// Where the ball flies, for those who watch it and reach for it.
struct BallSight {
    bool isFree = false, isPitch = false;
    bool isReturned = false;  // to the pitcher
    Vec3 place{0}, velocity{0};
    Vec2 aim{0};  // where a pitch crosses the plate
};
