#pragma once
#include "runtime/base/Enum.h"

namespace TodayModeSubScene {
ENUM(Type, LivePrediction = 1, Player1Pick, MatchStart, MatchResult)
}
