#pragma once
#include "match/data/Player.h"

// The batter against the pitcher, as the screens show them.
namespace MatchUp {
// Contact against control, power against power, eye against nerve.
inline constexpr PlayerStat batterStats[] = {PlayerStat::B_Contact, PlayerStat::B_Power, PlayerStat::B_BattingEye};
inline constexpr PlayerStat pitcherStats[] = {PlayerStat::P_Control, PlayerStat::P_BallPower, PlayerStat::P_Mental};

// In which of them that side is the better. A tie is nobody's.
std::array<bool, 3> IsUp(const Match::Player& batter, const Match::Player& pitcher, bool forPitcher);

// From 0 to 1. Fatigue begins where health has run out.
struct StaminaBars {
    float health = 0, fatigue = 0;
};
StaminaBars Stamina(const Match::Player& pitcher);
}  // namespace MatchUp
