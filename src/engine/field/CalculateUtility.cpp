/*
 * Works out angles, offsets and passing points on the ground, with y as height and home plate at
 * the origin. Offsets combine two steps: GetAngleXZ measures the turn between two directions, and
 * RotateVectorToAngle applies it with the same sense of sign. The passing functions project the
 * fielder onto the ball's line, ask BallPhysics when the ball has gone that far, and return place
 * and time together. Nothing is stored between calls.
 */
#include "engine/field/CalculateUtility.h"

#include "engine/ball/BallPhysics.h"

namespace Tavo::Mechanism::CalculateUtility {
namespace {
// How far a point lies along a direction, whichever way.
float ProjectedLength(Vec2 point, Vec2 direction) {
    // A zero direction is replaced by the x axis, since normalizing it would give NaN. The sign is
    // dropped, so a point 30 behind counts the same as one 30 ahead.
    return std::abs(glm::dot(point, direction == Vec2(0) ? Vec2(1, 0) : glm::normalize(direction)));
}

BallPassing PassingAt(const BallPhysics& ball, float distance, float time) {
    // The point is laid out from the origin along the ball's rotation, not from where the ball
    // started.
    return {ball.Rotate * Vec3(0, 0, distance), time};
}

std::optional<BallPassing> PassingIfReached(const BallPhysics& ball, float distance) {
    float time = ball.Calc_Distance_Time(distance);
    // A time of zero, below zero or NaN means that the ball does not get that far.
    return time > 0 ? std::optional(PassingAt(ball, distance, time)) : std::nullopt;
}

float SignedYawOf(Quat rotation) { return Heading(Forward(rotation)); }
}  // namespace

float GetAngleXZ(Vec3 from, Vec3 to) {
    // These are the cross and dot products, so neither vector needs unit length. From (0,0,1) to
    // (1,0,0) they are -1 and 0, which gives -90, where a heading would be +90.
    float turn = from.x * to.z - from.z * to.x, along = from.x * to.x + from.z * to.z;
    if (turn == 0 && along == 0) return 0;
    float angle = std::atan2(std::abs(turn), along) * Rad2Angle;
    return std::isnan(angle) ? 0 : turn > 0 ? angle : -angle;
}

Vec3 RotateVectorToAngle(Vec3 v, float angle) {
    float sine = std::sin(glm::radians(angle)), cosine = std::cos(glm::radians(angle));
    // The height is dropped. Turning (0,0,1) by -90 gives (1,0,0), the reverse of the example in
    // GetAngleXZ.
    return {v.x * cosine - v.z * sine, 0, v.z * cosine + v.x * sine};
}

float Vector2Angle(Vec2 from, Vec2 to) {
    // From (1,1) to (1,0) atan2 gives -90, which is returned as 270.
    float angle = std::atan2(to.y - from.y, to.x - from.x) * Rad2Angle;
    return angle < 0 ? angle + 360 : angle;
}

Vec3 CalcMidRotPosition(bool isLeft, Quat start, Quat end) {
    // From yaw -30 to 90 the middle is 30. A left turn passes through it, while a right turn goes
    // the other way round and gets 210.
    float from = SignedYawOf(start), to = SignedYawOf(end), middle = (from + to) / 2;
    if (std::isnan(middle)) return {0, 0, 1};
    // "Left" is the turn through which the yaw grows.
    bool isBetween = (from < to) == isLeft;
    // A right turn between two negative yaws, the second one larger, is fixed at straight back:
    // -60 to -20 gives 180 rather than 140.
    if (from < to && to < 0 && !isLeft) return AngleToXZNormal(180);
    return AngleToXZNormal(isBetween ? middle : middle + 180);
}

Vec3 CalcAdjustXZPosition(Vec3 baseFront, Vec3 baseVector, Vec3 pos, float adjustX, float adjustZ) {
    return pos + RotateVectorToAngle({adjustX, 0, adjustZ}, GetAngleXZ(baseFront, baseVector));
}

Vec3 CalcAdjustXZPosition(Vec3 baseVector, Vec3 pos, float adjustX, float adjustZ) {
    return CalcAdjustXZPosition({0, 0, 1}, baseVector, pos, adjustX, adjustZ);
}

Vec3 CalcAdjustXZPosition(Vec3 pos, float adjustX, float adjustZ) {
    // The position serves as its own direction, so adjustZ points away from home: (10,0,0) with an
    // adjustZ of 2 becomes (12,0,0).
    return CalcAdjustXZPosition(pos, pos, adjustX, adjustZ);
}

Vec3 CalcCurveMarkPoint(Vec3 start, Vec3 end, float angle, float distance) {
    return Flat(start) + AngleToXZNormal(GetAngle(start, end) - angle) * distance;
}

float DistanceBetweenPointAndLine(Vec3 point, Vec3 lineStart, Vec3 lineEnd) {
    float fromHome = ProjectedLength(XZ(point), XZ(lineEnd));
    // The share comes from distances to home: a line from 20 to 40 and a point at 30 give 0.5.
    // Both ends must therefore lie at different distances.
    float share = (fromHome - glm::length(lineStart)) / (glm::length(lineEnd) - glm::length(lineStart));
    return glm::distance(point, Lerp(lineStart, lineEnd, share));
}

std::optional<BallPassing> GetNearestPosition(const BallPhysics& ball, Vec3 playerPos) {
    return PassingIfReached(ball, ProjectedLength(XZ(playerPos), XZ(ball.GetImpactPosition(0))));
}

std::optional<BallPassing> GetNearestPosition_Roll(const BallPhysics& ball, Vec3 playerPos) {
    Vec2 rollStart = XZ(ball.GetBallRollItem(0).StartPos);
    // The ball goes straight to where its roll begins and then along it: a roll that starts at 20
    // and a fielder 15 further on make 35.
    return PassingIfReached(ball, glm::length(rollStart) + ProjectedLength(XZ(playerPos) - rollStart, rollStart));
}

BallPassing GetNearestPosition(const BallPhysics& ball, int impactIndex, Vec3 playerPos) {
    float distance = ProjectedLength(XZ(playerPos), XZ(ball.GetImpactPosition(impactIndex)));
    return PassingAt(ball, distance, ball.Calc_Distance_Time(impactIndex, distance));
}

BallPassing GetNearestPosition2(const BallPhysics& ball, Vec3 playerPos) {
    Vec3 rest = ball.GetPosition(ball.LiveTime);
    if (glm::length(rest) < glm::length(playerPos)) return {rest, 0};
    float distance = ProjectedLength(XZ(playerPos), XZ(ball.GetImpactPosition(0)));
    BallPassing passing = PassingAt(ball, distance, ball.Calc_Distance_Time(distance));
    passing.point += ball.StartPos;
    return passing;
}

Vec3 GetMeetPos(Vec3 batStart, Vec3 batEnd, Vec3 ball) {
    // Measured in x and y alone, and not limited to the length of the bat.
    return batStart + Unit(batEnd - batStart) * ProjectedLength(Vec2(ball - batStart), Vec2(batEnd - batStart));
}

FenceImpact GetFenceImpactDistance(Vec3 start, float LR) {
    constexpr float beyondAnyFence = 300;
    auto wall =
        Stadium::Raycast(start, start + AngleToXZNormal(LR) * beyondAnyFence, MakeLayer(GameObjectLayer::VisCollision));
    return wall ? FenceImpact{FlatDistance(start, wall->point), Flat(wall->point)} : FenceImpact{};
}
}  // namespace Tavo::Mechanism::CalculateUtility
