#include "ui/notification/NotificationBoxUI.h"

#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/notification/NotificationItemUI.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(NotificationBoxUI)

Ref<NotificationBoxUI> NotificationBoxUI::Open() {
    auto ui = MainUI::ActiveUI<NotificationBoxUI>(UI::GameNotiMessageUI, UIResc(RESC_ID), DEPTH_NO);
    if (ui) ui->Apply();
    return ui;
}

bool NotificationBoxUI::IsActive() { return MainUI::IsActiveUI(UI::GameNotiMessageUI); }

void NotificationBoxUI::Close() {
    if (auto ui = MainUI::GetUI<NotificationBoxUI>(UI::GameNotiMessageUI)) ui->OnClickClose();
}

void NotificationBoxUI::Init() {
    UIBase::Init();
    if (ui_BoxFrame) ui_BoxFrame->Init();
    for (int i = 0; int stringID : {999902, 999903, 999907}) UnitStringUI::Set(unit_Strings, i++, stringID);
}

bool NotificationBoxUI::Shuts() {
    SetActive(false);
    return true;
}

void NotificationBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}

void NotificationBoxUI::OnCliceRemove() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Open(MsgType::OkCancel, 999904, Bind(this, [this](MsgID answer) {
                           if (answer != MsgID::Ok) return;
                           DataCenter::Inst::notificationMgr->ClearMessages();
                           Apply();
                       }));
}

void NotificationBoxUI::Apply() {
    if (ui_BoxFrame) ui_BoxFrame->SetTitle(900086);
    if (!unit_Scroll) return;
    unit_Scroll->RemoveAll();
    auto& registry = DataCenter::Inst::notificationMgr;
    if (registry)
        for (int row = 0; auto* message : registry->GetMessages()) AddItem(++row, *message);
    UIUtil::SetActive(label_None, unit_Scroll->count() == 0);
    UIUtil::SetText(label_Desc, 999901, unit_Scroll->count());
}

void NotificationBoxUI::AddItem(int index, const Notification::Data& gameNoti) {
    auto item = unit_Scroll->AddItem<NotificationItemUI>();
    if (!item) return;
    item->Init();
    item->onAction = Bind(this, &NotificationBoxUI::OnItemAction);
    if (!item->Apply(index, gameNoti)) unit_Scroll->RemoveItem(item);
}
