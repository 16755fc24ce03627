#pragma once
#include "runtime/base/Enum.h"

namespace BusinessEvent {
ENUM(Type, None, HotTime_VersusAction_Gold, HotTime_VersusHighlight_Gold, Max)
}  // namespace BusinessEvent
