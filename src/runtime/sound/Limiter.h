#pragma once
#include <array>
#include <span>

#include "runtime/sound/Frame.h"

// Turns the whole mix down before it gets too loud, and slowly up again: a full stadium never crackles. To know in time
// it lets everything be heard a millisecond later.
class Limiter {
public:
    void Apply(std::span<Frame> block);

private:
    void Foresee(float peak);
    void MoveGain();

    std::array<Frame, 48> coming{};
    size_t next = 0, loudFor = 0;  // frames
    float gain = 1, wanted = 1, fall = 0;
};
