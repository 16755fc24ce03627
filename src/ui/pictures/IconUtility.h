#pragma once
#include <string>
#include <string_view>

#include "cards/MoneyType.h"
#include "runtime/object/Shared.h"

struct ItemData;
struct Sprite;

// Currencies and the items that stand for them, and the pictures of both.
namespace Manage::Utility {
MoneyType ConvertMoneyType(int value);  // NoCost for what isn't gold, cash or mileage
int GetMoneyItemTID(MoneyType type);    // 0 for what no wallet holds
MoneyType GetMoneyType(int itemTID);
Row<ItemData> GetItemData(int itemTID);
std::string GetItemName(int itemTID);

std::string GetMoneyIconName(MoneyType type);
Shared<Sprite> GetItemIcon(int itemTID);
Shared<Sprite> GetItemIcon(std::string_view name);
Shared<Sprite> GetUniformIcon(int uniformTID);
Shared<Sprite> GetUniformIcon(std::string_view name);
Shared<Sprite> GetPatchIcon(int itemTID);
Shared<Sprite> GetPatchIcon(std::string_view name);
}  // namespace Manage::Utility
