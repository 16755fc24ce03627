/*
 * Works out the closed-form pieces of a ball's path: when an arc comes down, how it leaves a
 * surface, and how a batted ball curves. The functions keep no state; the bounce and curve figures
 * are read from the tables at each call. Angles go in and come out in degrees, and are turned to
 * radians only around the trigonometry.
 */
#include "engine/ball/BallPhysicsUtil.h"

#include "engine/ball/BallTables.h"
#include "engine/defense/DDefine.h"

namespace Tavo::Mechanism::BallPhysicsUtil {
// Takes the later root of the height equation, the one on the way down. At 20 m/s, 30 degrees and
// gravity 9.81, from 1 m to 0.02 m: up is 10, the root about 10.92, the time about 2.13 s.
float CalcImpactTime(float gravity, float speed, float lhDegree, float startY, float targetY) {
    float up = std::sin(glm::radians(lhDegree)) * speed;
    return (up + std::sqrt(up * up - 2 * gravity * (targetY - startY))) / gravity;
}

Reflection CalcReflectDir(int boundIdx, bool groundReflect, Vec3 direction, Vec3 normal) {
    using enum BallPhysicsConstantsType;
    // The normal must have length 1, or the result is no unit vector and the root below gives a
    // wrong height.
    Vec3 out = glm::reflect(Unit(direction), normal);
    float ahead = glm::length(XZ(out)), up = std::abs(out.y);
    if (groundReflect) {
        auto flattening = boundIdx == 0 ? BallFirstBounce_XAngle_Correction : BallAfterFirstBounce_XAngle_Correction;
        float flatter = ahead * BallPhysicsConstantsTBL::GetData(flattening);
        constexpr float flattest = DDefine::Ball_Bounce_Correction_Max;
        // The correction may flatten only up to the limit, but a ball that is flatter already
        // keeps its angle. With a limit of 0.95 and a factor of 1.2, 0.7 becomes 0.84, 0.9 becomes
        // 0.95 and 0.97 stays.
        ahead = flatter < flattest ? flatter : std::max(ahead, flattest);
        up = std::sqrt(std::max(0.0f, 1 - ahead * ahead));
    }
    float lh = glm::degrees(std::atan2(up, ahead));
    return {out.y > 0 ? lh : -lh, Heading(out), out};
}

// Leaves x out. Positive when b is turned from +z toward +y: from (0, 0, 1) to (0, 1, 1) it is 45.
float GetAngleYZ(Vec3 a, Vec3 b) {
    float turn = a.z * b.y - a.y * b.z, along = a.y * b.y + a.z * b.z;
    float angle = glm::degrees(std::atan2(std::abs(turn), along));
    return std::isnan(angle) ? 0 : turn > 0 ? angle : -angle;
}

float CalculateHitBallSliceTimeRate(float hitForce) {
    using enum SliceBattedBallData;
    auto of = SliceBattedBallTBL::GetData;
    // A band includes its lower end but not its upper one, so an empty band matches nothing and
    // never divides by zero.
    auto shareOfBand = [&](SliceBattedBallData min, SliceBattedBallData max) {
        bool isIn = of(min) <= hitForce && hitForce < of(max);
        return isIn ? std::optional((hitForce - of(min)) / (of(max) - of(min))) : std::nullopt;
    };
    float middle = of(BATTING_ANGLE_POINT2_RATIO);
    if (auto share = shareOfBand(BATTING_ANGLE_POINT3_MIN_SPEED, BATTING_ANGLE_POINT3_MAX_SPEED))
        return Lerp(middle, of(BATTING_ANGLE_POINT3_RATIO), *share);
    if (shareOfBand(BATTING_ANGLE_POINT2_MIN_SPEED, BATTING_ANGLE_POINT2_MAX_SPEED)) return middle;
    if (auto share = shareOfBand(BATTING_ANGLE_POINT1_MIN_SPEED, BATTING_ANGLE_POINT1_MAX_SPEED))
        return Lerp(of(BATTING_ANGLE_POINT1_RATIO), middle, *share);
    return 0;
}

float CalculateHitBallSliceValue(float lh, float lr, float hitForce, bool leftBatter) {
    using enum SliceBattedBallData;
    auto of = SliceBattedBallTBL::GetData;
    // From the factor at the base value to that at one end of its range.
    auto factor = [&](float value, SliceBattedBallData base, SliceBattedBallData baseRatio, float end,
                      SliceBattedBallData endRatio) {
        // Below the base both differences are negative, so the share is still positive: base 30,
        // end 10 and value 25 give 0.25. An end must differ from its base.
        return Lerp(of(baseRatio), of(endRatio), (value - of(base)) / (end - of(base)));
    };
    bool isHigh = lh > of(BATTING_LH_ANGLE_BASE), isHard = hitForce > of(BATTING_SPEED_BASE);
    bool isPulled = leftBatter ? lr > of(BATTING_LR_ANGLE_BASE) : lr < of(BATTING_LR_ANGLE_BASE);
    // The pull and push angles are mirrored for a left-handed batter; the base angle between them
    // is not.
    float side = leftBatter ? -1 : 1;
    return of(SLICE_BALL_BASE_ANGLE) *
           factor(lh, BATTING_LH_ANGLE_BASE, BATTING_LH_ANGLE_BASE_RATIO,
                  of(isHigh ? BATTING_LH_ANGLE_MAX : BATTING_LH_ANGLE_MIN),
                  isHigh ? BATTING_LH_ANGLE_MAX_RATIO : BATTING_LH_ANGLE_MIN_RATIO) *
           factor(hitForce, BATTING_SPEED_BASE, BATTING_SPEED_BASE_RATIO,
                  of(isHard ? BATTING_SPEED_MAX : BATTING_SPEED_MIN),
                  isHard ? BATTING_SPEED_MAX_RATIO : BATTING_SPEED_MIN_RATIO) *
           factor(lr, BATTING_LR_ANGLE_BASE, BATTING_LR_ANGLE_BASE_RATIO,
                  side * of(isPulled ? BATTING_PULL_ANGLE : BATTING_PUSH_ANGLE),
                  isPulled ? BATTING_PULL_ANGLE_RATIO : BATTING_PUSH_ANGLE_RATIO);
}
}  // namespace Tavo::Mechanism::BallPhysicsUtil
