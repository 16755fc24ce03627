#pragma once
#include <array>
#include <cstdint>

namespace Net {
using PlayCounters = std::array<int32_t, 18>;  // of a PitcherRecord or BatterRecord
}
