#pragma once

namespace Tavo::Mechanism {
// When to swing at the pitch that is in the air, so that the bat meets it half way between pulling and pushing.
float SwingMoment();  // in seconds since the release

// How late a press was, in seconds since the release: the ball is hit from -1, early, to 1, late.
float Lateness(float pressed);

// How much of its way to that moment a pitch still has before it, so far from the plate: all of it, 1, in the hand; 0
// when it is time; less than that is too late.
float WayToSwing(float depth);
}  // namespace Tavo::Mechanism
