#pragma once
#include "cards/items/ItemManager.h"

namespace InvenBox {
// Which items the inventory lists, and the one that is chosen. Tab and filter count as their tables' rows stand.
struct SetInfo {
    void SetTab(int tab) {
        curTab = tab;
        curItemBase = nullptr;
    }
    void SetFilter(int index) {
        filterIndex = index;
        curItemBase = nullptr;
    }
    std::vector<Shared<ItemBase>> GetItems() const;  // the newest first

    int curTab = 0, filterIndex = 0;
    Shared<ItemBase> curItemBase;
};

bool IsEquipped(const ItemBase& item);  // the club's uniform or patch
}  // namespace InvenBox
