#pragma once
#include <string>
#include <vector>

#include "runtime/base/Enum.h"

namespace Shop {
// Where the packs are that the club had no room for.
ENUM(RemainType, None, Shop, Inven)

namespace Utility {
// The options of a list of choices: first the one that narrows nothing. None where there is no such list.
std::vector<std::string> GetFilterByRuleKind(int tID);

// The page that tells the odds of a pack.
bool HasOdds(int itemTID);
void ShowOdds(int itemTID);
}  // namespace Utility
}  // namespace Shop
