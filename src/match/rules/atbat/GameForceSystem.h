#pragma once
#include "cards/PlayerPitchStat.h"
#include "runtime/base/Math.h"

namespace Match {
struct HitForceData {
    bool isActive = false;  // the computer's batter does as isNotSwing says
    Vec3 hitPosition{0, 0, 1};
    float LHValue = 0, LRValue = 0, hitForce = 0;
    bool isForceHit = false;  // a swing or a bunt sends the ball off just so
    bool isHitMiss = false;   // it misses, whatever else is said
    bool isNotSwing = false;
};

struct PitchForceData {
    PitchType pitchType = PitchType::Pitch01;
    Vec3 pitchPosition{0};
    bool isForcePitch = false;  // that pitch, to that spot
    bool isHitByPitch = false;
    bool isBalls = false;  // the batter lets it go
    bool isWild = false;   // it gets past the catcher
};

// Dictates the next pitch and what comes of it, so that a play whose end is known can be acted out. While it is active
// the computer neither steals nor picks off.
class GameForceSystem {
public:
    void Start() { isActive = true; }
    void End() { isActive = false; }
    void Reset() { *this = {}; }

    HitForceData hitForce;
    PitchForceData pitchForce;
    bool isActive = false;
};
}  // namespace Match
