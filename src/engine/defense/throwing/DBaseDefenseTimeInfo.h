#pragma once
#include "engine/core/EngineTypes.h"
#include "engine/fielders/DPlayerTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class DPlayer;

// How one fielder would get the ball to one base, and when it would be there.
struct DBaseDefenseTimeInfo {
    DEFENSE_STATE_TYPE Type = DEFENSE_STATE_TYPE::None;  // Throw, ThrowToRelay, RunToBase or Tag
    DPlayer *Player = nullptr, *Target = nullptr;
    MBaseType Base = MBaseType::None;  // Juggle when he will bobble it instead
    float StartTime = 0;
    float ActionStartTime = 0;  // the release
    float ReachTime = 0;        // counted from StartTime
    float RelayExpectTime = 0;  // when the relay man's throw arrives
    float FrontDelay = 0;       // he waits that long for his receiver
    bool ThrowError = false, ThrowBound = false;
    bool Hold = false, Toss = false, CatcherStealThrow = false, CatcherNotoutBlockThrow = false;
    bool ThrowTargetRunCatch = false;
    bool easyTo1B_SS_3B = false, easyTo1B_P = false, easyTo1B_Common = false;  // there is no hurry
    bool RunForTag = false, tagNeed = false;
    bool CancelDelay = false;  // he throws straight out of his catch
    bool PlayerOnRunningCatch = false, PlayerOnDivingCatch = false;
    Vec3 RunCatchMoveVector{0};
    float throwLRAngle = 0;  // against the direction of his run
    bool HoldThrowCatch = false, HomeTagBangBangPlay = false;

    float GetReachTime() const { return StartTime + ReachTime; }
    // Until the runner can be put out: one who isn't forced has to be tagged as well.
    float GetReachTimeFromNow(float now, bool bRunnerForce) const;
    float GetRelayExpectTimeFromNow(float now, bool bRunnerForce) const;
};
}  // namespace Tavo::Mechanism
