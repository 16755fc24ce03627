#include "lobby/inventory/InvenListItemGroupUI.h"

#include "lobby/inventory/InvenListItemUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(InvenListItemGroupUI)

void InvenListItemGroupUI::Apply(const std::vector<Shared<ItemBase>>& items, int rowIndex,
                                 const Action<const Shared<ItemBase>&>& onSelectItem) {
    for (auto index = size_t(rowIndex * CELL_COUNT); auto& cell : ui_Items) {
        cell->Apply(index < items.size() ? items[index] : nullptr);
        cell->onSelectItem = onSelectItem;
        ++index;
    }
}

void InvenListItemGroupUI::SetSelect(const Shared<ItemBase>& chosen) {
    for (auto& cell : ui_Items) cell->SetSelect(chosen && cell->itemUID() == chosen->itemUID);
}
