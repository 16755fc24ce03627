#pragma once
#include <cstdint>
#include <string>

namespace Items::Utility {
// "1,500 gold": the game's boxes and the service's lists of odds say it alike. Empty for an item that isn't there.
std::string GetItemNameWithCount(int itemTID, int64_t count);
}  // namespace Items::Utility
