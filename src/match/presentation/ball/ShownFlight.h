#pragma once
#include "runtime/base/Math.h"

namespace Match {
// The game has a fair hit leave the bat twice, the second time as the picture changes to the field. It is seen to do so
// once: from then on it is shown ahead of the game's ball, which is level with it before anybody has it.
class ShownFlight {
public:
    void GoOn(float seconds);  // for so long it has been seen to fly, and now it was launched again

    bool isAhead() const;
    float Time() const;  // since it left the bat
    Vec3 Place() const;  // of any ball

private:
    int launch = -1;
    float lead = 0, until = 0;  // seconds, also of the flight
};
}  // namespace Match
