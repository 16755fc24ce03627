#pragma once
#include "cards/items/ItemManager.h"
#include "ui/UIBase.h"

class InvenListItemUI;

// A row of the inventory.
class InvenListItemGroupUI : public UIBase {
public:
    static constexpr int CELL_COUNT = 5;

    void Apply(const std::vector<Shared<ItemBase>>& items, int rowIndex,
               const Action<const Shared<ItemBase>&>& onSelectItem);
    void SetSelect(const Shared<ItemBase>& chosen);

private:
    std::vector<Ref<InvenListItemUI>> ui_Items;

    FIELDS(UIBase, ui_Items)
};
