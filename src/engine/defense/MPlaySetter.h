#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

// Plays that were planned elsewhere: by the other person of a versus match, or in the game that a replay shows.
namespace Tavo::Mechanism {
struct EventDefenderThrow {
    E_PLAYER_POSITION throwPlayerRole = ePP_NONE, throwTargetRole = ePP_NONE;
    MBaseType targetBase = MBaseType::None;
    Vec3 targetPosition{0};
    float fThrowStartTime = 0, fBallStartTime = 0, fBallReachTime = 0, WaitTime = 0;
    float fThrowAngle = 0, fThrowSpeed = 0;
    bool bThrowWide = false, bThrowBound = false, bOnBaseCatch = false, bTargetRunCatch = false;
    int motionParameter = 0;
    int catchMotionParameter = 0;  // the flags of the throw and of its catch
    bool isRounding = false;
};

struct EventDefenderRunToBase {
    E_PLAYER_POSITION playerRole = ePP_NONE;
    MBaseType TargetBase = MBaseType::None;
    float fStartTime = 0, fEndTime = 0;
    float fStartPosX = 0, fStartPosZ = 0, fEndPosX = 0, fEndPosZ = 0;
    int MoveType = 0;
};

// Each is played at once if its fielder has the ball, and else as soon as he gets it.
namespace MPlaySetter {
void OnDefenderThrow(const EventDefenderThrow& packet);
void OnDefenderRunToBase(const EventDefenderRunToBase& packet);
}  // namespace MPlaySetter
}  // namespace Tavo::Mechanism
