#pragma once

// How far a batted ball has gone, in metres
namespace GameGlobal {
inline constexpr float inFieldDistance = 50, outFieldDistance = 70, bigHitDistance = 90, bigHomerunDistance = 130;
}  // namespace GameGlobal
