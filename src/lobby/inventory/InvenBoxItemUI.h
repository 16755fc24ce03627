#pragma once
#include "cards/items/ItemManager.h"
#include "ui/UIBase.h"

class Button;
class Text;
class UnitItemUI;

// The chosen item, large: what it does, and the button that uses it.
class InvenBoxItemUI : public UIBase {
public:
    void Apply(const Shared<ItemBase>& item);

private:
    Ref<SceneObject> go_EmptyGroup, go_ItemGroup, image_Equip;
    Ref<UnitItemUI> unit_Item;
    Ref<Text> text_ItemCount;
    Ref<Button> button_Use;

    FIELDS(UIBase, go_EmptyGroup, go_ItemGroup, image_Equip, unit_Item, text_ItemCount, button_Use)
};
