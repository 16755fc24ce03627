#pragma once
#include <span>

#include "runtime/sound/Frame.h"

// Turns the whole mix down while it is too loud, and slowly up again: a full stadium never crackles.
class Limiter {
public:
    void Apply(std::span<Frame> block);

private:
    float gain = 1;
};
