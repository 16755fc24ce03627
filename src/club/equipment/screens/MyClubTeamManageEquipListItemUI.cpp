/*
 * Shows one uniform or patch with its time and passes the item on when it is chosen. Apply comes
 * first: it stores the item that clicks and the frame update read, and starts the countdown by
 * which the time is redrawn only when it has changed.
 */
#include "club/equipment/screens/MyClubTeamManageEquipListItemUI.h"

#include "cards/utility/TextUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"

COMPONENT(MyClubTeamManageEquipListItemUI)

std::string MyClubTeamManageEquipListItemUI::TimeOf(const ItemBase& item) {
    if (item.itemUnit.expireType == ItemUnitEx::expires)
        return Manage::Utility::ToExpireTimerString(item.itemUnit.expireTimer);
    // The count is in hours here: 50 becomes 2 days and 2 hours.
    return Manage::Utility::GetStringFormat(Texts::daysAndHours, item.itemCount() / 24, item.itemCount() % 24);
}

void MyClubTeamManageEquipListItemUI::Apply(const Shared<ItemBase>& item, bool isEquipped) {
    data = item;
    // If the toggle reports this, OnClickItem ignores it, as it does with any switching off.
    toggle->SetOn(false);
    UIUtil::SetImage(image_Icon, Manage::Utility::GetItemIcon(item->itemTID()));
    UIUtil::SetText(text_Name, item->itemData()->itemName());
    UIUtil::SetText(text_Time, TimeOf(*item));
    UIUtil::SetActive(go_Equip, isEquipped);
    remainTime.Watch(item->itemUnit.expireTimer);
}

void MyClubTeamManageEquipListItemUI::OnFrame() {
    if (remainTime.Update() == Countdown::Tick::Changed) UIUtil::SetText(text_Time, TimeOf(*data));
}

// If SetOn reports the change as well, the item arrives twice, so the receiver has to bear a
// repeat.
void MyClubTeamManageEquipListItemUI::Select() {
    toggle->SetOn(true);
    onClickItem(data);  // a row that is used again may have been on
}

void MyClubTeamManageEquipListItemUI::OnClickItem(bool on) {
    if (on) onClickItem(data);
}
