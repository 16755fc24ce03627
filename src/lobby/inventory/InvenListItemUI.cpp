#include "lobby/inventory/InvenListItemUI.h"

#include "cards/items/ItemUtility.h"
#include "facts/mail/InvenBox.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(InvenListItemUI)

void InvenListItemUI::Apply(const Shared<ItemBase>& item) {
    itemBase = item;
    SetActive(bool(item));
    if (!item) return;
    object().name = Format("Item{0}", item->itemTID());
    unit_Item->Apply(item->itemUnit, UnitItemUI::NameType::NAME);
    UIUtil::SetText(text_ItemCount, Items::Utility::GetItemCountByEffectType(item));
    UIUtil::SetActive(image_Equip, InvenBox::IsEquipped(*item));
}

void InvenListItemUI::SetSelect(bool isSelected) { UIUtil::SetActive(image_Select, isSelected); }

void InvenListItemUI::OnClickItem() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onSelectItem(itemBase);
}
