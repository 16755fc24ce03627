#pragma once
#include "cards/PlayerPosition.h"

// What a club's lineup is made of. Batters and pitchers each count their slots from 0.
namespace LineupRules {
constexpr int starters = 9, batters = 14, pitchers = 11;
constexpr int rotation = 5;  // of the pitchers, those who start games

constexpr PlayerPosition RoleOf(int pitcherSlot) {
    if (pitcherSlot < rotation) return PlayerPosition::SP;
    return pitcherSlot < pitchers - 1 ? PlayerPosition::RP : PlayerPosition::CP;
}

constexpr bool IsStartingPosition(PlayerPosition position) {
    return position == PlayerPosition::DH || (position >= PlayerPosition::C && position <= PlayerPosition::RF);
}
}  // namespace LineupRules
