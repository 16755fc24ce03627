#pragma once
#include "engine/core/Geometry.h"

namespace Tavo::Mechanism::BallPhysicsUtil {
inline constexpr float cfGravity = 9.81f;
inline constexpr float cfGravity_ThrowBall = 4.905f;  // keeps throws flat
inline constexpr float cfBallMass = 0.145f;
inline constexpr float cfUnitForce = 160, cfUnitConvertForce = 2.71f;
inline constexpr float cfBallImpactY = 0.02f;  // the height of a ball on the ground
inline constexpr int cfBallImpactCount = 10, cfBallRollCount = 3;
inline constexpr float cfRollingNormal = 0.85f, cfRollingFence = 0.55f;  // the force that a roll keeps at a wall
inline constexpr float cfBoundAtten1 = 0.98f, cfBoundAtten2 = 0.84f, cfBoundAtten3 = 0.56f, cfBoundAtten4 = 0.28f;

// From the force of a hit to mass times speed, and back.
constexpr float ConvertForce(float hitForce) { return hitForce * cfUnitConvertForce / cfUnitForce; }
constexpr float RevertForce(float force) { return force * cfUnitForce / cfUnitConvertForce; }

// When an arc comes down to a height; no number if it never gets there.
float CalcImpactTime(float gravity, float speed, float lhDegree, float startY, float targetY);

struct Reflection {
    float lh = 0, lr = 0;
    Vec3 outVector{0};
};
// The ground sends the ball on flatter than a mirror would: in lh, not in the vector.
Reflection CalcReflectDir(int boundIdx, bool groundReflect, Vec3 direction, Vec3 normal);

inline float XZNormalAngle(Vec3 from, Vec3 to) { return Heading(to - from); }
inline float TriangleXDist(Vec3 a, Vec3 b) { return FlatDistance(a, b); }
inline float TriangleYDist(Vec3 a, Vec3 b) { return std::abs(a.y - b.y); }
float GetAngleYZ(Vec3 a, Vec3 b);

// When a batted ball begins to curve, as a share of its time in the air, and by how many degrees.
float CalculateHitBallSliceTimeRate(float hitForce);
float CalculateHitBallSliceValue(float lh, float lr, float hitForce, bool leftBatter);
}  // namespace Tavo::Mechanism::BallPhysicsUtil
