#pragma once
#include "runtime/base/Math.h"

namespace Match {
void Serve(Vec2 place);  // the next pitch goes there; the edges of the zone are at -1 and 1
}  // namespace Match
