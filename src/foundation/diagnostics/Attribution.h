#pragma once
#include <string>

namespace GameGlobal {
void AttributionEvent(const std::string& name);  // a step of a new player, noted once on each machine
}
