#pragma once
#include <cstdint>
#include <string>

namespace CachingUtility {
std::string GetDataSize(uint64_t bytes);  // "976.56 KB"
}
