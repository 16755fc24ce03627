/*
 * Shows one record as a tab and carries a touch to it. The touch comes in through OnChange, which
 * puts the toggle back and goes on to Select; that calls the record's onSelect and then its click.
 * Select doesn't mark the tab as chosen: that waits for a call of Adjust(true).
 */
#include "ui/widgets/UnitTabUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/locks/ContentsLockUI.h"
#include "ui/notification/GameNotiIconUI.h"

RECORD(UnitTabUI::SetInfo)
COMPONENT(UnitTabUI)

void UnitTabUI::SetInfo::Click() const {
    if (onClickEvent.wired())
        onClickEvent();
    else if (onClickAction)
        onClickAction();
    else
        onClickIndex(index);
}

void UnitTabUI::Apply(const SetInfo& newInfo) {
    setInfo = newInfo;
    // Set before the Adjust below, which does nothing without a record.
    hasInfo = true;
    UIUtil::SetButtonEnabled(button, setInfo.buttonEnabled);
    ShowName(setInfo);
    UIUtil::SetActive(image_Division, setInfo.isViewDivision);
    WatchNews();
    if (contentsLockUI) contentsLockUI->Initialize(setInfo.contentsID, true);
    Adjust(false);
}

void UnitTabUI::WatchNews() {
    if (!ui_Notification) return;
    // The types of the former record go first, or its news would still light the badge.
    ui_Notification->ClearType();
    for (auto type : setInfo.notiTypes) ui_Notification->AddType(type);
    ui_Notification->Refresh();
}

void UnitTabUI::ShowName(const SetInfo& info) {
    if (info.titleStringTID > 0)
        UIUtil::SetButtonName(button, info.titleStringTID);
    else
        UIUtil::SetButtonName(button, info.title);
    if (button) UIUtil::SetImage(button->icon, info.icon);
}

void UnitTabUI::Adjust(bool select) {
    if (!hasInfo) return;
    // Set before the toggle, so that a change the toggle reports back equals isSelected and
    // OnChange doesn't take it for a touch.
    isSelected = select;
    if (button) button->SetOn(select);
    SetActive(setInfo.active);
}

void UnitTabUI::Select() {
    if (isSelected || !hasInfo) return;
    SetInfo info = setInfo;  // it may get another one meanwhile
    info.onSelect(info.order);
    info.Click();
}

void UnitTabUI::Reset() {
    setInfo = {};
    hasInfo = isSelected = false;
    ShowName({});
}

void UnitTabUI::SetActiveNotiForce(bool enable) {
    if (!ui_Notification) return;
    ui_Notification->type = GameNotiIconUI::Type::Custom;
    ui_Notification->Show(enable);
}

void UnitTabUI::OnPlaySideTapSound() { AppSound::PlayUISound(UIEffectSound::SideTab); }
void UnitTabUI::OnPlayBottomTapSound() { AppSound::PlayUISound(UIEffectSound::BottomTab); }

// A touch turns the toggle over; which tab looks chosen is for the screen to say.
void UnitTabUI::OnChange(bool on) {
    if (on == isSelected) return;
    // A touch on the chosen tab ends with this: the toggle is on again and Select returns at once.
    button->SetOn(isSelected);
    if (!isSelected && !setInfo.isSilent) onTouched();
    Select();
}
