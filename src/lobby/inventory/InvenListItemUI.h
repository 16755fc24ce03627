#pragma once
#include "cards/items/ItemManager.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// One item in a row of the inventory.
class InvenListItemUI : public UIBase {
public:
    static bool IsEquipped(const ItemBase& item);  // the club's uniform or patch

    void Apply(const Shared<ItemBase>& item);  // hidden without one
    void SetSelect(bool isSelected);
    int itemUID() const { return itemBase ? itemBase->itemUID : 0; }

    Action<const Shared<ItemBase>&> onSelectItem;

private:
    void OnClickItem();

    Ref<UnitItemUI> unit_Item;
    Ref<Text> text_ItemCount;
    Ref<SceneObject> image_Select, image_Equip;
    Shared<ItemBase> itemBase;

    FIELDS(UIBase, unit_Item, text_ItemCount, image_Select, image_Equip)
    METHODS(OnClickItem)
};
