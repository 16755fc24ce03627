#pragma once
#include <optional>

#include "runtime/base/Math.h"

// A pitch as the batter reads it.
namespace ShownPitch {
// From behind the plate true curves look nearly straight. The drawn ones bend farther, each kind to its own side, and
// are back on their way before a bat can meet them.
Vec3 Bent(Vec3 place);

// It is drawn larger from the hand on, so far from the plate: twice as large when it is time to swing. Where no ring
// says so, the ball does. By its true size it would begin to grow only when it is too late.
float Growth(float depth);

struct Spin {
    Vec3 axis{1, 0, 0};
    float turns = 0;  // a second
};
std::optional<Spin> SpinNow();  // nothing before a match
}  // namespace ShownPitch
