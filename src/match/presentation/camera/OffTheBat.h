#pragma once
#include "runtime/world/Camera.h"

namespace Match {
// Who has filmed the pitch goes with the ball that comes off the bat, until we see the play from elsewhere: he turns
// and opens as far as it takes to keep it in the picture. A long lens stays one: all the stands at once are slow to
// draw.
struct OffTheBat {
    static Camera::Pose Follow(Camera::Pose pose, float viewOfPitch, Vec3 ball, float seconds);
    static Vec2 PlaceInPicture(Vec3 ball, const Camera::Pose& pose);  // in half heights, from its middle
};
}  // namespace Match
