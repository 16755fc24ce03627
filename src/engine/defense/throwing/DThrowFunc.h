#pragma once
#include <optional>

#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseTypes.h"
#include "engine/defense/throwing/ThrowTypes.h"
#include "runtime/base/Math.h"

struct DThrowMotionInfo;

namespace Tavo::Mechanism {
class DPlayer;
struct DThrowInfo;

// What an arm can do, and with which motion.
namespace DThrowFunc {
inline constexpr float halfGravity = 2.4525f;  // a throw falls at half the rate of other balls

constexpr float GetGeneralThrowTime() { return DDefine::General_Throw_Time; }
float SpeedDecrease();  // what the air takes from a hard throw in a second
// Nobody hurries the ball around the horn.
inline float RoundingFlightTime(float distance) {
    return glm::max(DDefine::Rounding_Speed_Min_Time, distance / DDefine::Rounding_Speed_Divider);
}
// Without a direction it is his usual speed, give or take.
float CalcSpeed(const DPlayer& player, DEFENSE_DIRECTION direction);
// How long it flies. None when an outfielder can't get it there on a line.
std::optional<float> CalcThrowTime(const DPlayer& player, Vec3 start, Vec3 target, MBaseType base, bool dontCheckDir);
float Calc_ThrowAngle(const DPlayer& player, Vec3 moveVector, Vec3 target);

const DThrowMotionInfo* SelectMotion(const DThrowInfo& plan, bool waitToThrow);
int SelectRoundingThrowMotion(ROUNDING_TYPE type, DEFENSE_DIRECTION direction, bool isInfielder, bool alreadyRounding);

// Is there a motion for a throw straight out of his catch? The angle is against his run.
bool RunningThrowPossible(const DPlayer& player, float distance, float angle);
bool OF_DelayCancelThrowPossible(const DPlayer& player, float distance, float angle);
bool DivingThrowPossible(const DPlayer& player, float distance, float angle);
bool DivingTossPossible(const DPlayer& player, float distance, float angle);
}  // namespace DThrowFunc
}  // namespace Tavo::Mechanism
