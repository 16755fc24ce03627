#pragma once
#include "runtime/base/Color.h"

// Each kind of pitch has its own. The ball's trail has it, and so has its name, wherever that stands: so the one
// teaches to read the other.
Color PitchColor(int pitchTID);
