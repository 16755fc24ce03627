#pragma once
#include "runtime/base/Math.h"
#include "runtime/object/Ref.h"

class Camera;

// Between the field and the screen. The interface lies in the window's pixels, so it needs no conversion of its own.
// Without a camera every point is 0.
namespace Match::GameUtil {
Ref<Camera> gameCam();
float resolutionMin();  // pixels for a unit of the interface
inline float resolutionToWorld() { return 1 / resolutionMin(); }

Vec2 GameWorldToScreen(Vec3 place);
Vec3 ScreenToGameWorld(Vec2 pixel);  // in the plate's upright plane

struct ZoneOnScreen {
    Vec2 center{0};  // in pixels
    Vec2 size{0};    // in units of the interface
};
ZoneOnScreen GetStrikeZoneSize();
}  // namespace Match::GameUtil

namespace Match::MatchUtility {
// The needle of the second way to pitch: how wide its zones are, in degrees, and how fast it swings, in degrees a
// second, where the pitcher strays by the width of a ball.
struct PitchReleaseUIInfo {
    float normalAngle = 45, goodAngle = 20, perfectAngle = 9;
    float indicatorSpeed = 80;
};
inline PitchReleaseUIInfo GetPitchReleaseUIInfo() { return {}; }
}  // namespace Match::MatchUtility
