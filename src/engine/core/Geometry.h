#pragma once
#include <algorithm>
#include <cmath>

#include "runtime/base/Math.h"

// Vectors and turns on the field. Angles are degrees; a yaw of 0 faces centre field and grows toward first base's side.
namespace Tavo::Mechanism {
// Never beyond its two ends.
template <class T>
T Lerp(T from, T to, float t) {
    return from + (to - from) * (t > 0 ? std::min(t, 1.0f) : 0.0f);
}

inline Vec3 Flat(Vec3 v) { return {v.x, 0, v.z}; }
inline Vec2 XZ(Vec3 v) { return {v.x, v.z}; }
inline float FlatDistance(Vec3 a, Vec3 b) { return glm::distance(XZ(a), XZ(b)); }

// Of length 1, or zero for what has no direction.
template <class Vector>
Vector Unit(Vector v) {
    float length = glm::length(v);
    return length > 1e-5f ? v / length : Vector(0);
}

inline Quat Yaw(float degrees) { return glm::angleAxis(glm::radians(degrees), Vec3(0, 1, 0)); }
// Rolls, then pitches (positive looks down), then yaws.
inline Quat Euler(Vec3 degrees) {
    Vec3 turn = glm::radians(degrees);
    return Yaw(degrees.y) * glm::angleAxis(turn.x, Vec3(1, 0, 0)) * glm::angleAxis(turn.z, Vec3(0, 0, 1));
}
inline Vec3 Forward(Quat rotation) { return rotation * Vec3(0, 0, 1); }

inline float Heading(Vec3 direction) { return glm::degrees(std::atan2(direction.x, direction.z)); }  // -180 to 180
// 0 to 360.
inline float YawOf(Quat rotation) {
    float heading = Heading(Forward(rotation));
    return heading < 0 ? heading + 360 : heading;
}
// Upright, and ahead for no direction.
inline Quat LookRotation(Vec3 direction) {
    float pitch = std::atan2(-direction.y, glm::length(XZ(direction)));
    return direction.y == 0 ? Yaw(Heading(direction)) : Euler({glm::degrees(pitch), Heading(direction), 0});
}
}  // namespace Tavo::Mechanism
