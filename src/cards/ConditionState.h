#pragma once
#include "runtime/base/Enum.h"

ENUM(ConditionState, Worst, Bad, Normal, Good, Best, Max)
