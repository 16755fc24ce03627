#pragma once
#include "cards/items/ItemManager.h"
#include "ui/UIBase.h"

class Dropdown;
class InvenBoxItemUI;
class InvenListItemGroupUI;
class UnitScrollRectUI;

// The page of items: five to a row, and beside them the one that is chosen.
class InvenBoxUI : public UIBase {
public:
    void Init() override;
    void Reset();
    void Apply(int tab);  // from its top
    void Refresh();       // where it stands
    void OnSelectSubTab(int tab);

    Action<const Shared<ItemBase>&> onUseItem;
    Action<> onRefresh;  // another tab is chosen

private:
    std::vector<Shared<ItemBase>> GetItems() const;  // the newest first
    void ApplyItems();
    void ApplyRow(InvenListItemGroupUI& row, int index);
    void OnSelectItem(const Shared<ItemBase>& item);
    void OnDropdownFiltering(int index);
    void OnClickUseItem();

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<Dropdown> dropdown_Filter;
    Ref<InvenBoxItemUI> ui_Item;
    Ref<SceneObject> go_Empty;
    int curTab = 0, filterIndex = 0;  // as their tables' rows stand
    Shared<ItemBase> curItemBase;     // the one that is chosen
    std::vector<Shared<ItemBase>> currItemList;

    FIELDS(UIBase, unit_Scroll, dropdown_Filter, ui_Item, go_Empty)
    METHODS(OnDropdownFiltering, OnClickUseItem)
};
