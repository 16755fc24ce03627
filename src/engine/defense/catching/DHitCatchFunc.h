#pragma once
#include <span>

#include "engine/core/EngineTypes.h"
#include "engine/defense/catching/DHitCatchInfo.h"
#include "engine/defense/catching/DHitCatchParseBallList.h"
#include "engine/defense/catching/DHitCatchTables.h"

namespace Tavo::Mechanism::DHitCatchFunc {
// Where he gets to the ball: DHitCatchSearch.cpp

constexpr bool IsJumpCatchPosition(E_PLAYER_POSITION role) { return role >= ePP_1B && role <= ePP_SS; }
// His earliest catch at that speed. At worst he fetches the ball from where it comes to rest.
DHitCatchInfo Calc_Best_Reach_Time(const BallPhysics& ball, DPlayer& player, const DHitCatchParseBallList& stretches,
                                   HIT_CATCH_SPEED_TYPE speed);
// The plan, or his plan at safe speed where that costs little.
DHitCatchInfo SafeCatchCheck(const DHitCatchInfo& plan, const BallPhysics& ball,
                             const DHitCatchParseBallList& stretches);
// Notes for each of them when a lunge would first bring him to a ball that he can't field.
void Calc_Hustle(const BallPhysics& ball, std::span<DPlayer* const> infielders);

// How he catches it: DHitCatchMotion.cpp

struct Motion {
    const DHitCatchMotionInfo* info = nullptr;  // none where no row fits
    HitCatchMotionType type = HitCatchMotionType::None;
    HIT_CATCH_MOVE_TYPE move = HIT_CATCH_MOVE_TYPE::None;
};
HitCatchMotionType DecideMotionType(const DHitCatchInfo& plan);
Motion SelectMotion(const DHitCatchInfo& plan);
// The first motion that fits. For one who waits under a fly, any that fits and doesn't start out of his way.
const DHitCatchMotionInfo* CheckCondition(std::span<const DHitCatchCondition> rows, const DHitCatchInfo& plan,
                                          bool waitsUnderFly = false);
}  // namespace Tavo::Mechanism::DHitCatchFunc
