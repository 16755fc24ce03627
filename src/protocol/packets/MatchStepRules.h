#pragma once
#include <cmath>

#include "protocol/packets/MatchPlanRules.h"
#include "protocol/packets/MatchStepPackets.h"

// Which pitches and swings can be played at all. The server passes on no others, and the game trusts no server.
namespace MatchStepRules {
using MatchPlanRules::edgeOfPark, MatchPlanRules::IsFielder, MatchPlanRules::longestFlight;
inline constexpr uint8_t firstPickOff = 1, lastPickOff = 3;
inline constexpr uint8_t releases = 6, carelessPitches = 4;  // with the one that says nothing
inline constexpr uint8_t runnerFlags = 4, hitResults = 15, strikeZones = 14;
// In metres, seconds, degrees and the ball game's own unit of force: more than any player has in him.
inline constexpr float quickestPitch = 0.1f, slowestPitch = 5, farFromPlate = 10, longestDelay = 10;
inline constexpr float fullTurn = 360, hardestHit = 1000;

inline bool IsWithin(float value, float least, float most) {
    return std::isfinite(value) && value >= least && value <= most;
}
template <class... T>
bool AreBelow(float limit, T... values) {
    return (IsWithin(values, -limit, limit) && ...);
}

inline bool IsPickOff(const Net::MATCH_PITCH& pitch) {
    return pitch.holdBase >= firstPickOff && pitch.holdBase <= lastPickOff;
}

// A pick-off brings no pitch.
inline bool IsPlayable(const Net::MATCH_PITCH& pitch) {
    if (pitch.holdBase != Net::MATCH_PITCH::noHold) return IsPickOff(pitch);
    return pitch.release < releases && pitch.carelessPitch < carelessPitches &&
           IsWithin(pitch.reachTime, quickestPitch, slowestPitch) && AreBelow(farFromPlate, pitch.x, pitch.y) &&
           AreBelow(farFromPlate, pitch.movement);
}

inline bool IsPlayable(const Net::MATCH_RUNNER_PLANS& plans) {
    for (float delay : plans.stealDelays)
        if (!AreBelow(longestDelay, delay)) return false;
    for (uint8_t flags : plans.flags)
        if (flags >= runnerFlags) return false;
    return true;
}

inline bool IsPlayable(const Net::E_MATCH_THROW& both) { return IsPlayable(both.pitch) && IsPlayable(both.runners); }

inline bool IsBunt(uint8_t swingKind) {
    constexpr uint8_t firstBunt = 100, lastBunt = 103;
    return swingKind >= firstBunt && swingKind <= lastBunt;
}
inline bool IsSwingKind(uint8_t kind) {
    constexpr uint8_t none = 255, lastSwing = 6;
    return kind <= lastSwing || IsBunt(kind) || kind == none;
}

inline bool IsCatchKind(const Net::MATCH_SWING::Catch& plan) {
    constexpr uint8_t ballKinds = 14, catchKinds = 9, fumbled = 100, speeds = 5, directions = 9;
    constexpr uint8_t moves = 10, chases = 100, lastChase = 103;
    return plan.catchKind < ballKinds && plan.type % fumbled < catchKinds && plan.speedType < speeds &&
           plan.direction < directions &&
           (plan.moveType < moves || (plan.moveType >= chases && plan.moveType <= lastChase));
}

inline bool IsPlayable(const Net::MATCH_SWING::Catch& plan) {
    return IsCatchKind(plan) && IsFielder(plan.fielder) && AreBelow(edgeOfPark, plan.x, plan.z) &&
           AreBelow(edgeOfPark * 100, plan.height) && IsWithin(plan.time, 0, longestFlight) &&
           AreBelow(fullTurn, plan.angle) && AreBelow(edgeOfPark, plan.ballSpeed, plan.fielderSpeed, plan.spareTime);
}

inline bool IsPlayable(const Net::MATCH_SWING& swing) {
    return swing.hitResult < hitResults && swing.zoneType < strikeZones && IsSwingKind(swing.swingType) &&
           AreBelow(farFromPlate, swing.hitPos[0], swing.hitPos[1], swing.hitPos[2], swing.indicator[0],
                    swing.indicator[1]) &&
           AreBelow(fullTurn, swing.LHValue, swing.LRValue) && IsWithin(swing.hitForce, 0, hardestHit) &&
           AreBelow(fullTurn, swing.sliceAngle, swing.slicePoint) && (swing.hasCatch != 1 || IsPlayable(swing.plan));
}

inline bool IsPlayable(const Net::MATCH_THROWEND& end) {
    return end.hitResult < hitResults && AreBelow(farFromPlate, end.startX, end.startY) &&
           AreBelow(fullTurn, end.LHDegree, end.LRDegree) && IsWithin(end.power, 0, hardestHit);
}
}  // namespace MatchStepRules
