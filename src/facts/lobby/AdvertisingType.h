#pragma once
#include "runtime/base/Enum.h"

namespace Advertising {
ENUM(AdvertisingType, None, Season, ActionPlay, HighlightPlay, Scout, Reward)
}  // namespace Advertising
