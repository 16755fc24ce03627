#pragma once
#include "runtime/base/Math.h"

// A ball field in metres: home plate at 0, x to the right, z to centre field, y up. The wall that is drawn and the wall
// that is hit both come from here.
struct FieldShape {
    float left = 99, centre = 122, right = 99;  // how far the fence is

    static FieldShape Of(int stadiumTID);  // the usual one for a stadium without a row

    static constexpr Vec3 mound{0, 0, 18.8f};
    static constexpr float moundRadius = 3, moundTopRadius = 1.2f, moundHeight = 0.23f;
    static constexpr Vec3 rubber{0, moundHeight, 18.44f};
    static constexpr float wallHeight = 3, wallTop = wallHeight + 0.3f;  // without and with the line on top
    static constexpr float wallStep = 3;                                 // degrees that one straight piece spans
    static constexpr float foulPole = 45;                                // degrees

    // From home plate to the wall; the angle in degrees, 0 to centre field, 45 along the right line, 180 behind home.
    float ToWall(float angle) const;
    // A point that far behind the wall.
    Vec3 AtWall(float angle, float behind = 0, float height = 0) const;
    // The ground's height: 0 but on the mound.
    static float HeightAt(float x, float z);

    bool operator==(const FieldShape&) const = default;
};
