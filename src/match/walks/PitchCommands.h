#pragma once

namespace Match {
// When to swing, in seconds of the ball's flight: the bat then meets it half way between pulling and pushing.
float IdealPress();
}  // namespace Match
