#pragma once
#include <optional>

#include "engine/core/Geometry.h"
#include "engine/defense/DefenseTypes.h"

namespace Tavo::Mechanism {
class BallPhysics;
class DPlayer;

// A fielder's sense of direction, and his mistakes.
namespace DPlayerFunc {
inline float Distance(Vec3 a, Vec3 b) { return FlatDistance(a, b); }

// On which side a direction lies for one who faces that way. The angle is positive to his left.
struct Side {
    DEFENSE_DIRECTION dir;
    float angle;
};
Side CalcDirection(Vec3 facing, bool isLeftHand, Vec3 direction);  // in four equal quarters
Side CalcDirection_WideForeHand(Vec3 facing, bool isLeftHand, Vec3 direction);
Side CalcDirection_WideSide(Vec3 facing, bool isLeftHand, Vec3 direction);
Side CalcDirection_Narrow_Side(Vec3 facing, bool isLeftHand, Vec3 direction);
Side CalcDirection_Tag(Vec3 facing, bool isLeftHand, Vec3 direction);             // never Back
Side CalcDirection2(Vec3 facing, bool isLeftHand, Vec3 direction);                // in eighths
Side CalcDirection_ThrowCatchWide(Vec3 facing, bool isLeftHand, Vec3 direction);  // in eighths, but never Back
// For one who runs from a point to another. Here forehand and backhand change places.
Side CalcDirection(Vec3 from, Vec3 to, Vec3 direction, bool isLeftHand);
Side CalcDirection2(Vec3 from, Vec3 to, Vec3 direction, bool isLeftHand);
Side CalcDirection_ThrowCatchWide(Vec3 from, Vec3 to, Vec3 direction, bool isLeftHand);

// The animator's RunType.
constexpr int RunType(DEFENSE_RUN_TYPE type, DEFENSE_RUN_TYPE_DIR_VALUE dir) { return +type + +dir; }
int GetDirectionalRunType(const DPlayer& player, DEFENSE_RUN_TYPE type, Vec3 target, Vec3 facing);
// What he must face for such a run to carry him to the target.
Vec3 GetRotateTarget_ByRunType(int runType, bool isLeftHand, Vec3 start, Vec3 target);
float GetHeadLookStartTimeByRunType(int runType, float time);

Vec3 GetMoundCheckPosition(Vec3 position, float fYMod);  // that far above the ground there

// How far he gets toward a batted ball by the time another one fields it.
struct Backup {
    Vec3 BackupPos;
    float StartTime, EndTime;
};
std::optional<Backup> CalcBackupPosition(const DPlayer& player, const BallPhysics& ball, float HitCatchTime);

// Each of these is a roll.
bool IsFumble(const DPlayer& player);
bool IsOutfielderDivingFail(const DPlayer& player);
bool IsJuggle(const DPlayer& player);  // he loses the ball once a play at most
bool IsThrowError(const DPlayer& player);
bool IsOutfielderThrow_OffTarget(const DPlayer& player);
}  // namespace DPlayerFunc
}  // namespace Tavo::Mechanism
