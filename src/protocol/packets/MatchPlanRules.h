#pragma once
#include <algorithm>
#include <cmath>

#include "protocol/packets/MatchPlanPackets.h"

// Which plans of the other person can be played at all. The server passes on no others, and the game trusts no server.
namespace MatchPlanRules {
inline constexpr uint8_t runners = 4, nobody = 10;  // in a ruling: there was nobody to call
inline constexpr uint8_t firstFielder = 1, lastFielder = 9;
inline constexpr uint8_t homePlate = 4, relay = 5, juggle = 7;
inline constexpr uint8_t directions = 13, runnerStates = 17, overLeadHold = 17, moveTypes = 6, motionTypes = 6;
inline constexpr uint8_t firstRunnerRole = 10, lastRunnerRole = 13;
inline constexpr uint8_t tagTypes = 4, formationActions = 45;
// Nobody leaves the park, and two people who played each other began nothing after the 23rd second of a play. The other
// one's game waits for it, and the server for that game: a minute, then he loses his say.
inline constexpr float longestPlay = 40, edgeOfPark = 500, fastestThrow = 200;
// Twice as long as any ball flies or rolls before somebody has it.
inline constexpr float longestFlight = 15;

inline bool IsFielder(uint8_t role) { return role >= firstFielder && role <= lastFielder; }
template <class... T>
bool AreTimes(T... seconds) {
    return ((std::isfinite(seconds) && std::abs(seconds) <= longestPlay) && ...);
}
template <class... T>
bool AreInPark(T... metres) {
    return ((std::isfinite(metres) && std::abs(metres) <= edgeOfPark) && ...);
}

inline bool IsPlayable(const Net::MATCH_BASE_REACH& plan) { return plan.runner < runners && plan.base <= homePlate; }

inline bool IsPlayable(const Net::MATCH_RUNNER_PLAN& plan) {
    using Plan = Net::MATCH_RUNNER_PLAN;
    if (plan.runner >= runners || !AreTimes(plan.time, plan.endTime - plan.time) || !AreInPark(plan.x, plan.y, plan.z))
        return false;
    if (plan.kind == Plan::motion) return plan.detail < motionTypes;
    if (plan.kind == Plan::move) return plan.detail % 10 <= relay && plan.detail % 100 / 10 < moveTypes;
    return plan.kind < directions && plan.detail <= overLeadHold;
}

inline bool IsPlayable(const Net::MATCH_FIELDER_THROW& plan) {
    return IsFielder(plan.thrower) && IsFielder(plan.receiver) && (plan.base <= relay || plan.base == juggle) &&
           AreInPark(plan.x, plan.y, plan.z) && AreTimes(plan.time, plan.ballStartTime, plan.ballReachTime) &&
           plan.ballReachTime <= longestFlight && AreTimes(plan.waitTime) && plan.waitTime <= longestFlight &&
           std::isfinite(plan.angle) && std::abs(plan.angle) <= 90 && std::isfinite(plan.speed) && plan.speed >= 0 &&
           plan.speed <= fastestThrow;
}

inline bool IsPlayable(const Net::MATCH_RUN_TO_BASE& plan) {
    return IsFielder(plan.fielder) && plan.base <= relay && AreTimes(plan.startTime, plan.endTime) &&
           AreInPark(plan.startX, plan.startZ, plan.endX, plan.endZ);
}

inline bool IsPlayable(const Net::MATCH_BASE_CALL& call) { return call.runner < runners || call.runner == nobody; }

inline bool IsPlayable(const Net::MATCH_TAG& plan) {
    const bool isRunner = plan.runnerRole >= firstRunnerRole && plan.runnerRole <= lastRunnerRole;
    return IsFielder(plan.tagger) && plan.base <= homePlate && plan.type < tagTypes && (isRunner || !plan.runnerRole) &&
           AreTimes(plan.startTime, plan.endTime);
}

inline bool IsPlayable(const Net::MATCH_FORMATION_BEHAV& plan) {
    return IsFielder(plan.fielder) && plan.actionType < formationActions && AreTimes(plan.startTime, plan.endTime) &&
           AreInPark(plan.x, plan.z);
}
}  // namespace MatchPlanRules
