#pragma once
#include "runtime/base/Enum.h"

namespace ChallengeSubScene {
ENUM(Type, RankBreakerProgress = 1, RankBreakerMatchStart = 4, RankBreakerMatchResult)
}
