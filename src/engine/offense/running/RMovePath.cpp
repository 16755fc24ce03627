/*
 * Turns a planned move into a position for any time of the clock. Begin must come first, as it
 * fills in the ends and the duration. PlaceAt then holds the runner at either end outside the
 * move, and in between asks the linear, accelerating or curved kind.
 */
#include "engine/offense/running/RMovePath.h"

#include "engine/core/Geometry.h"

namespace Tavo::Mechanism {
void RMovePath::Begin(const RMoveInfo& move) {
    moveType = move.moveType;
    startPos = move.startPos;
    endPos = move.endPos;
    startTime = move.startTime;
    reachTime = move.endTime;
    isLookAt = move.isLookAt;
    moveEnd = false;
}

Vec3 RMovePath::GetPathPos(float time) {
    float elapsed = time - startTime;
    // A linear move that starts at 10 and takes 2 is over at 12, the other kinds only after it.
    // Once set, the flag stays until the next Begin.
    moveEnd |= elapsed > 0 && (elapsed > reachTime || (elapsed == reachTime && moveType == RMoveType::Linear));
    return PlaceAt(time);
}

Vec3 RMovePath::PlaceAt(float time) const {
    float elapsed = time - startTime;
    if (elapsed <= 0) return startPos;
    return elapsed < reachTime ? PositionAfter(elapsed) : endPos;
}

Vec3 RLinearMovePath::PositionAfter(float elapsed) const { return Lerp(startPos, endPos, elapsed / reachTime); }

void RAccelMovePath::Begin(const RMoveInfo& move, float startSpeed) {
    RMovePath::Begin(move);
    distance = glm::distance(startPos, endPos);
    accelData = reachTime > 0 ? AccelData(reachTime, distance, startSpeed) : AccelData();
}

Vec3 RAccelMovePath::PositionAfter(float elapsed) const {
    return distance > 0 ? Lerp(startPos, endPos, accelData.GetDistance(elapsed) / distance) : endPos;
}

void RCurveMovePath::Begin(const RMoveInfo& move, const RunPathSection& section) {
    RMovePath::Begin(move);
    currPath = section;
    // The section's own ends replace the planned ones, so that he doesn't jump where the curve
    // begins or stops.
    startPos = section.startPos;
    endPos = section.endPos;
    isLookAt = true;
}

Vec3 RCurveMovePath::PositionAfter(float elapsed) const {
    return currPath.PointAt(currPath.totalDist * elapsed / reachTime);
}
}  // namespace Tavo::Mechanism
