/*
 * Translates between money types and item IDs, and finds names and icons for both. The sprite
 * getters for items, uniforms and patches end in GetItemIcon by name, so one rule for folders
 * serves them all.
 */
#include "ui/pictures/IconUtility.h"

#include "cards/items/ItemTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "foundation/resources/AssetManager.h"

namespace Manage {
MoneyType Utility::ConvertMoneyType(int value) {
    // 0, 1 and 2 are cast as they are; -1 or 3 becomes NoCost.
    return value >= 0 && value <= 2 ? MoneyType(value) : MoneyType::NoCost;
}

int Utility::GetMoneyItemTID(MoneyType type) { return ItemTBL::GetMoneyTID(type); }

MoneyType Utility::GetMoneyType(int itemTID) {
    // Tries each type below Max in turn and returns the first whose item matches. The test for a
    // positive ID keeps 0 from matching a type that has no item.
    for (int type = 0; type < +MoneyType::Max; ++type)
        if (itemTID > 0 && GetMoneyItemTID(MoneyType(type)) == itemTID) return MoneyType(type);
    return MoneyType::NoCost;
}

// IDs below 1 count as no item and never reach the table.
Row<ItemData> Utility::GetItemData(int itemTID) { return itemTID < 1 ? nullptr : ItemTBL::GetData(itemTID); }

std::string Utility::GetItemName(int itemTID) {
    auto item = GetItemData(itemTID);
    return item ? item->itemName() : "";
}

std::string Utility::GetMoneyIconName(MoneyType type) {
    switch (type) {
        case MoneyType::Gold: return "C_CASH_002";
        case MoneyType::Cash: return "C_CASH_001";
        case MoneyType::Mileage: return "C_CASH_005";
        case MoneyType::Charge: return "C_CASH_004";
        default: return "";
    }
}

Shared<Sprite> Utility::GetItemIcon(int itemTID) {
    auto item = GetItemData(itemTID);
    return item ? GetItemIcon(item->itemIcon) : Shared<Sprite>();
}

// Tables may name the folder too.
Shared<Sprite> Utility::GetItemIcon(std::string_view name) {
    if (name.empty()) return {};
    // A name such as "Event/ball" brings its own folder, so none is given; plain "ball" is sought
    // in ItemIcon.
    return AssetManager::LoadAssetRes<Sprite>(name.find('/') == name.npos ? "ItemIcon" : "", name);
}

Shared<Sprite> Utility::GetUniformIcon(int uniformTID) {
    auto uniform = UniformListTBL::GetData(uniformTID);
    return uniform ? GetUniformIcon(uniform->icon) : Shared<Sprite>();
}

Shared<Sprite> Utility::GetUniformIcon(std::string_view name) { return GetItemIcon(name); }

Shared<Sprite> Utility::GetPatchIcon(int itemTID) { return GetItemIcon(itemTID); }

Shared<Sprite> Utility::GetPatchIcon(std::string_view name) { return GetItemIcon(name); }

}  // namespace Manage
