#pragma once
#include <variant>

#include "engine/defense/MPlaySetter.h"

namespace Tavo::Mechanism {
// A play of the other person that waits until its fielder has the ball here too.
struct DPlayReserveInfo {
    E_PLAYER_POSITION role = ePP_NONE;
    std::variant<EventDefenderThrow, EventDefenderRunToBase> packet;
    bool playDone = false;
};
}  // namespace Tavo::Mechanism
