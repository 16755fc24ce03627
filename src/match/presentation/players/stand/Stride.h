#pragma once
#include "runtime/base/Math.h"

// How a man gets from where the game has him to where he is seen, and back: he shifts his weight to make room, walks to
// the place at which the game has put him at once, and runs or skids on where it halts him at the ball.
class Stride {
public:
    void Step(Vec3 place, Vec3 velocity, bool isCatching);  // of the ball game
    void FallBehind(Vec3 way) { aside += way; }             // the game has him leap ahead: he makes up for it
    void Dodge(Vec3 way, float seconds);                    // to be so far from it by then
    void WalkFrom(Vec3 way);                                // to it
    void WalkBack();                                        // from where he has run on to
    void Arrive() { away = Vec3(0); }                       // he is seen at it, however far that was
    void Halt();

    // To his place, if he isn't there: he is to do something else in so many seconds, or in 0 if nobody knows. Answers
    // with the velocity that his legs have to show.
    Vec3 GoToPlace(float seconds, Vec3 velocity, float due);
    Vec3 GoAside(Vec3 wanted, float seconds, bool isUrgent);  // who has little to go only shifts his weight
    Vec3 GoAhead(float seconds);

    Vec3 way() const { return aside + away + ahead_; }
    Vec3 shift() const { return aside; }
    Vec3 ahead() const { return ahead_; }
    Vec3 gone() const { return away + ahead_; }
    bool isWalking() const { return away != Vec3(0); }
    bool runsOn() const { return left != Vec3(0); }

private:
    static constexpr float brake = 11;  // m/s, a second

    Vec3 aside{0}, away{0};
    float walkSpeed = 0;
    Vec3 ahead_{0}, left{0};      // how far he has run on, and the speed that is left to him
    Vec3 last{0}, secondLast{0};  // velocities
};
