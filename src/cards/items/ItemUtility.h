#pragma once
#include <string>

#include "cards/items/ItemManager.h"
#include "cards/items/ItemRules.h"

// How items and their numbers are worded. Empty for items that the game doesn't have.
namespace Items::Utility {
std::string GetItemName(int itemTID);
std::string GetItemCountByEffectType(int itemTID, int64_t count);  // "1,500", "2 days"
std::string GetItemCountByEffectType(const Shared<ItemBase>& item);
std::string GetItemContentsName(int itemTID);

// The first of them that there is, as an item: money comes before items.
ItemUnitEx GetReward(int64_t gold, int64_t cash, int64_t mileage, int itemTID, int64_t itemCount);
}  // namespace Items::Utility
