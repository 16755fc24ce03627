#include "lobby/inventory/InvenListItemUI.h"

#include "cards/items/ItemUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(InvenListItemUI)

bool InvenListItemUI::IsEquipped(const ItemBase& item) {
    auto& option = DataCenter::Inst::myClubMgr->teamOption;
    return option && (option->equip.uniform.uID == item.itemUID || option->equip.patch.uID == item.itemUID);
}

void InvenListItemUI::Apply(const Shared<ItemBase>& item) {
    itemBase = item;
    SetActive(bool(item));
    if (!item) return;
    object().name = Format("Item{0}", item->itemTID());
    unit_Item->Apply(item->itemUnit, UnitItemUI::NameType::NAME);
    UIUtil::SetText(text_ItemCount, Items::Utility::GetItemCountByEffectType(item));
    UIUtil::SetActive(image_Equip, IsEquipped(*item));
}

void InvenListItemUI::SetSelect(bool isSelected) { UIUtil::SetActive(image_Select, isSelected); }

void InvenListItemUI::OnClickItem() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onSelectItem(itemBase);
}
