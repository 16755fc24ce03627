/*
 * Shows the chosen item, or the empty group when there is none. The button works only for an item
 * that is marked as useable.
 */
#include "lobby/inventory/InvenBoxItemUI.h"

#include "cards/items/ItemUtility.h"
#include "lobby/inventory/InvenListItemUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(InvenBoxItemUI)

void InvenBoxItemUI::Apply(const Shared<ItemBase>& item) {
    UIUtil::SetActive(go_EmptyGroup, !item);
    UIUtil::SetActive(go_ItemGroup, bool(item));
    UIUtil::SetButtonEnabled(button_Use, item && item->itemData()->isUseable);
    // Everything below reads the item. The groups and the button are set above this, so that null
    // switches them too.
    if (!item) return;
    unit_Item->Apply(item->itemUnit, UnitItemUI::NameType::NAME);
    UIUtil::SetText(text_ItemCount, Items::Utility::GetItemCountByEffectType(item));
    UIUtil::SetActive(image_Equip, InvenListItemUI::IsEquipped(*item));
}
