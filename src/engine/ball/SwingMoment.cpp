/*
 * Times a swing from the pitch's path. The last tenth of the flight is taken as straight and even,
 * so metres there convert to seconds by one ratio. The pitch's spline and reach time must be set
 * before these are called.
 */
#include "engine/ball/SwingMoment.h"

#include "engine/ball/BallManager.h"
#include "engine/core/GameGlobal.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/tables/DefaultCommonTBL.h"

namespace Tavo::Mechanism {
namespace {
using Common = DefaultCommonData;

float Value(Common row) { return DefaultCommonTBL::GetData(row); }
const Spline& Flight() { return Instance::BALL_MANAGER().splineBall; }
float FlightTime() { return Instance::INFO_CONTAINER().pitchBallReachTime; }

// The end of the flight, where it is straight.
constexpr float lastPart = 0.1f;
float MetresOfLastPart() { return Flight().FindPosition(1 - lastPart).z - Flight().FindPosition(1).z; }
}  // namespace

float SwingMoment() {
    const float met = (Value(Common::Distance_Pull_Hit) + Value(Common::Distance_Push_Hit)) / 2;
    // If the last tenth covers 1.8 m and the bat meets the ball 0.9 m before the end, 0.05 of the
    // flight is left.
    const float toGo = lastPart * (met - Flight().FindPosition(1).z) / MetresOfLastPart();
    return (1 - toGo) * FlightTime() - GameGlobal::swingHitTiming();
}

float Lateness(float pressed) {
    const float metres = (Value(Common::Distance_Pull_Hit) - Value(Common::Distance_Push_Hit)) / 2;
    // The divisor is the time the ball needs for half the distance between pulling and pushing.
    // The result isn't clamped, so a press outside that window goes beyond -1 or 1.
    return (pressed - SwingMoment()) / (metres * lastPart * FlightTime() / MetresOfLastPart());
}

float WayToSwing(float depth) {
    const float hand = Flight().FindPosition(0).z;
    const float inTime = Flight().FindPosition(SwingMoment() / FlightTime()).z + Value(Common::Swing_Time_Correction);
    return (depth - inTime) / (hand - inTime);
}
}  // namespace Tavo::Mechanism
