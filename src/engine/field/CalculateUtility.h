#pragma once
#include <optional>

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"

namespace Tavo::Mechanism {
class BallPhysics;

// Geometry on the ground, in degrees. Mind the two senses: headings grow toward first base's side, while GetAngleXZ and
// RotateVectorToAngle count the other way round.
namespace CalculateUtility {
inline constexpr float Rad2Angle = 57.295776f, Radian = 0.0174533f;

float GetAngleXZ(Vec3 from, Vec3 to);  // turning `from` by it gives the direction of `to`
Vec3 RotateVectorToAngle(Vec3 v, float angle);
inline float GetAngle(Vec3 from, Vec3 to) { return Heading(to - from); }
float Vector2Angle(Vec2 from, Vec2 to);  // 0 to 360, from the x axis
inline float Get_Hitball_FirstBound_Pos(Vec3 point) { return GetAngleXZ({0, 0, 1}, point); }
inline Vec3 AngleToXZNormal(float heading) { return {std::sin(heading * Radian), 0, std::cos(heading * Radian)}; }
// The direction halfway through a turn to the left or to the right.
Vec3 CalcMidRotPosition(bool isLeft, Quat start, Quat end);

// A point beside `pos`, with the offset turned as baseFront must turn to become baseVector.
Vec3 CalcAdjustXZPosition(Vec3 baseFront, Vec3 baseVector, Vec3 pos, float adjustX, float adjustZ);
Vec3 CalcAdjustXZPosition(Vec3 baseVector, Vec3 pos, float adjustX, float adjustZ);
Vec3 CalcAdjustXZPosition(Vec3 pos, float adjustX, float adjustZ);  // as seen from home plate
// The control point of a curve that leaves the straight line by that angle.
Vec3 CalcCurveMarkPoint(Vec3 start, Vec3 end, float angle, float distance);

float CalcDistance_Runner2Base(E_PLAYER_POSITION role, MBaseType base);       // 0 without such a runner
float DistanceBetweenPointAndLine(Vec3 point, Vec3 lineStart, Vec3 lineEnd);  // for lines that lead away from home

// Where and when a batted ball passes a fielder. None if it never gets that far.
struct BallPassing {
    Vec3 point{0};
    float ballTime = 0;
};
std::optional<BallPassing> GetNearestPosition(const BallPhysics& ball, Vec3 playerPos);
std::optional<BallPassing> GetNearestPosition_Roll(const BallPhysics& ball, Vec3 playerPos);
BallPassing GetNearestPosition(const BallPhysics& ball, int impactIndex, Vec3 playerPos);
BallPassing GetNearestPosition2(const BallPhysics& ball, Vec3 playerPos);  // or where it stops short of him, at time 0
Vec3 GetMeetPos(Vec3 batStart, Vec3 batEnd, Vec3 ball);

struct FenceImpact {
    float distance = -1;  // when no wall is met
    Vec3 point{0};
};
FenceImpact GetFenceImpactDistance(Vec3 start, float LR);

// Where a covering fielder puts his feet: on the side of the base that the runner leaves him.
struct BaseCover {
    Vec3 position{0};
    bool originalFeet = true;
};
BaseCover CalcFeetAdjustBaseCoverPos(MBaseType base, Vec3 targetPlayerPos, bool isLeftHand);
}  // namespace CalculateUtility
}  // namespace Tavo::Mechanism
