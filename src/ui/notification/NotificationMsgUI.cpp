/*
 * A popup about a single kind of news. Open shows it and hands the type to Apply, which stores it
 * and then sets the icon and the text from it.
 */
#include "ui/notification/NotificationMsgUI.h"

#include "foundation/app/DataCenter.h"
#include "foundation/tables/CommonMessageTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(NotificationMsgUI)
POPUP(NotificationMsgUI, 17, Popup::Page, 1000, UIResc(1021))

namespace {
bool IsExpiry(Notification::Type type) {
    using enum Notification::Type;
    // The last test is a range, so it depends on the order of the enum: a type placed between
    // MyClubHeadCoach and MyClubPatch counts as an expiry too.
    return type == GameEmblem || type == GameUISkin || type == X_MailExpire || type == X_MyClubEquip ||
           (type >= MyClubHeadCoach && type <= MyClubPatch);
}
}  // namespace

Ref<NotificationMsgUI> NotificationMsgUI::Open(Notification::Type type) {
    auto ui = MainUI::Open<NotificationMsgUI>(UI::NotificationMsgUI);
    if (ui) ui->Apply(type);
    return ui;
}

void NotificationMsgUI::Close() { MainUI::InactiveUI(UI::NotificationMsgUI); }

void NotificationMsgUI::Init() {
    UIBase::Init();
    UnitStringUI::Set(unit_Strings, 0, Texts::ok);
}

void NotificationMsgUI::Apply(Notification::Type type) {
    notificationType = type;
    // Both calls read notificationType, so it has to be stored before them.
    SetIcon();
    SetMessage();
}

void NotificationMsgUI::SetIcon() {
    // Each icon is switched on or off by its own test, so a second Apply with another type clears
    // the icon of the first. A type that matches none of the tests shows no icon.
    UIUtil::SetActive(sprite_ResetIcon, notificationType == Notification::Type::MissionDailyReset);
    UIUtil::SetActive(sprite_ExpireIcon, IsExpiry(notificationType));
    UIUtil::SetActive(sprite_CancelIcon, notificationType == Notification::Type::X_FriendReqExpire);
}

void NotificationMsgUI::SetMessage() {
    auto& registry = DataCenter::Inst::notificationMgr;
    auto* data = registry ? registry->GetData(notificationType) : nullptr;
    auto row = CommonMessageTBL::GetData(+notificationType);
    // Without a table row the text ID is 0, and without a registry or an entry for this type the
    // count is 0.
    UIUtil::SetText(label_Desc, row ? row->msgBoxStringTID : 0, data ? data->count : 0);
}

void NotificationMsgUI::OnSoundOK() { AppSound::PlayUISound(UIEffectSound::Ok); }
