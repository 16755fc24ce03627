/*
 * Fills the list of news and keeps its empty label, remove button and count in step with the rows.
 * Apply rebuilds everything from the registry and leaves the making of rows to AddItem in the
 * derived screens.
 */
#include "ui/notification/NotificationListUI.h"

#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/UIString.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(NotificationListUI)
POPUP(GameNotiMessageUI, 50, Popup::Page, 950)

void NotificationListUI::Init() {
    UIBase::Init();
    for (int i = 0; int stringID : {Texts::news, Texts::clearAll, Texts::nothingNew})
        UnitStringUI::Set(unit_Strings, i++, stringID);
}

void NotificationListUI::OnCliceRemove() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Ask(Texts::clearAllYourNews, Bind(this, [this] {
                          // Runs only from the message box's callback; the Apply after it redraws
                          // the list from the emptied registry.
                          DataCenter::Inst::notificationMgr->ClearMessages();
                          Apply();
                      }));
}

void NotificationListUI::Apply() {
    if (!unit_Scroll) return;
    unit_Scroll->RemoveAll();
    auto& registry = DataCenter::Inst::notificationMgr;
    if (registry)
        for (int row = 0; auto* message : registry->GetMessages()) AddItem(++row, *message);
    // Counted from the scroll and not from the registry, since AddItem may drop a message.
    int count = unit_Scroll->count();
    UIUtil::SetActive(label_None, !count);
    UIUtil::SetButtonEnabled(button_Remove, count);
    UIUtil::SetText(label_Desc, Texts::soManyNews, count);
}
