#pragma once
#include "runtime/base/Enum.h"

// FB, SB and TB are the first, second and third baseman; SP, RP and CP start, relieve and close.
ENUM(PlayerPosition, DH, P, C, FB, SB, TB, SS, LF, CF, RF, SP, RP, CP, Max)
