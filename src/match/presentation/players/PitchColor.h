#pragma once
#include "runtime/base/Color.h"

// White for what comes straight and fast, violet for what breaks, yellow for what is slower than it looks. The ball's
// trail has it, and the board that names the pitch afterwards: so the one teaches to read the other.
Color PitchColor(int pitchTID);
