#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

namespace Match {
ENUM(BaseType, None, Base_1, Base_2, Base_3, Base_H, Max)
ENUM(PitchRelease, Missing, Normal, Good, Best, Bad, Max)
ENUM(CarelessPitchType, CenterPitch, HitByPitch, WildPitch, Max)  // Max: it was thrown as meant
ENUM(SwingTiming, VeryFast, Fast, Normal, Slow, VerySlow)

// A pitch. Its places lie in the plate's upright plane.
struct PitchInfo {
    void Reset();  // aimed at the middle of the zone

    int pitchTID = 0;
    Vec2 pitchPos{0}, indicatorPos{0}, indicatorStartPos{0};
    PitchRelease pitchRelease = PitchRelease::Max;
    CarelessPitchType carelessPitch = CarelessPitchType::Max;
    float ballSpeedRatio = 0;
    float ballReachTime = 0;  // from the release to the plate
    float ballMovement = 0;
};

// How the ball leaves the bat.
struct HitInfo {
    void Reset() { *this = {}; }

    bool active = false, hitSlice = false;
    Vec3 hitPos{0};
    float LHValue = 0, LRValue = 0;  // degrees up, and toward first base
    float hitForce = 0;
    float sliceAngle = 0, slicePoint = 0;
};

// How a pitch gets away from the catcher.
struct WildPitchInfo {
    void Reset() { *this = {}; }

    bool active = false;
    float lh = 0, lr = 0, power = 0;
    Vec3 pos{0};
};

// One pitch of the batter who is up.
struct PitchingData {
    HitResult result = HitResult::None;
    Vec2 pitchPos{0};
};
}  // namespace Match
