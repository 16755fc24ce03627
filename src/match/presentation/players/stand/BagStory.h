#pragma once
#include <optional>

#include "runtime/base/Math.h"

class Doing;

// What a man has to do with a base, beyond where the game has him.
class BagStory {
public:
    struct Throw {
        Vec3 bag{0};
        float due = 0;  // seconds
    };

    void Step(const Doing& doing, float moved);  // so far in this step
    float backAway() const;                      // metres that he leaves to whom he has tagged
    Vec3 Beside(Vec3 place, Vec3 velocity) const;

    bool leavesSecond = false;     // to who has slid there
    std::optional<Throw> awaited;  // to put somebody out: he needs a foot on it

private:
    static constexpr float stepsFor = 1;

    float sinceTag = 0;  // seconds
};
