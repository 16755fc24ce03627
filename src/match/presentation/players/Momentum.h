#pragma once
#include "runtime/base/Math.h"

// Where a man is carried from where the game has him. It halts a fielder where he has the ball: he is seen to run or
// skid on, as far as the wall lets him.
class Momentum {
public:
    void Step(Vec3 place, Vec3 velocity, bool isCatching);  // of the ball game
    void Dodge(Vec3 way, float seconds);                    // to be so far from there by then
    Vec3 Advance(float seconds);                            // answers with the velocity that is left
    Vec3 ahead() const { return ahead_; }                   // of where the game has him
    bool isSpent() const { return left == Vec3(0); }
    void Forget() { *this = {}; }

private:
    static constexpr float brake = 11;  // m/s, a second

    Vec3 last{0}, secondLast{0};  // velocities
    Vec3 left{0}, ahead_{0};
};
