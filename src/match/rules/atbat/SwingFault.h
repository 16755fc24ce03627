#pragma once
#include "runtime/base/Enum.h"

namespace Match {
// Why the user's swing missed or went foul.
ENUM(SwingFault, None, Early, Late, Under, Over, Reach)

SwingFault FaultOfSwing();  // None when he let the pitch pass, bunted or hit it fair
bool IsUnderTheBall();      // where his bat was, or over it
float TimingOfSwing();      // the ball is hit from -1, early, to 1, late

constexpr float inTime = 0.5f;  // of that, to either side: some 25 ms
}  // namespace Match
