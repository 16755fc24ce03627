#pragma once
#include "runtime/base/Math.h"

// Somebody who touches whatever there is: for walks that look for what nobody thought of. Seeded, so that a walk can be
// played again.
class RandomHands {
public:
    static void Act();

private:
    static Vec2 Anywhere();
    static Vec2 Aim();
};
