/*
 * Popup form of the news list: it adds a framed title and fills the list with NotificationItemUI
 * rows. Open goes through OpenAlone, which also runs the base's Apply, and that calls AddItem here
 * for each message.
 */
#include "ui/notification/NotificationBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/AppStringTBL.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/notification/NotificationItemUI.h"

COMPONENT(NotificationBoxUI)

Ref<NotificationBoxUI> NotificationBoxUI::Open() { return OpenAlone<NotificationBoxUI>(UIResc(1019)); }

bool NotificationBoxUI::IsActive() { return MainUI::IsActiveUI(UI::GameNotiMessageUI); }

void NotificationBoxUI::Close() {
    if (auto ui = MainUI::GetUI<NotificationBoxUI>(UI::GameNotiMessageUI)) ui->OnClickClose();
}

void NotificationBoxUI::Init() {
    NotificationListUI::Init();
    if (!ui_BoxFrame) return;
    ui_BoxFrame->Init();
    ui_BoxFrame->SetTitle(Texts::notice);
}

void NotificationBoxUI::AddItem(int position, const Notification::Data& gameNoti) {
    auto item = NewItem<NotificationItemUI>();
    // A row whose type has no message entry is taken out again, so the base's later count leaves
    // it out.
    if (item && !item->Apply(position, gameNoti)) unit_Scroll->RemoveItem(item);
}

void NotificationBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
