#pragma once
#include "runtime/base/Math.h"

// The ball field in metres: home plate at 0, x to the right, z to centre field, y up.
namespace FieldShape {
inline constexpr float betweenBases = 27.43f;
inline constexpr float baseAside = 19.4f;  // first base is that far to the right and ahead, third to the left
inline constexpr Vec3 mound{0, 0, 18.8f};
inline constexpr float moundRadius = 3, moundHeight = 0.23f;
inline constexpr Vec3 rubber{0, moundHeight, 18.44f};
inline constexpr float wallHeight = 3;

// From home plate to the wall; the angle in degrees, 0 to centre field, 45 along the right line, 180 behind home.
float ToWall(float angle);
// A point that far behind the wall.
Vec3 AtWall(float angle, float behind = 0, float height = 0);
// The ground's height: 0 but on the mound.
float HeightAt(float x, float z);
}  // namespace FieldShape
