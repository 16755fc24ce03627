#pragma once
#include "runtime/base/Color.h"

namespace Manage::Utility {
// Of a zone where a batter hits that often; below 0 he hasn't been seen there.
Color GetHotColdColor(float value);
}  // namespace Manage::Utility
