#include "lobby/mail/MailBoxUI.h"

#include "facts/mail/MailBox.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "lobby/mail/MailBoxItemUI.h"
#include "lobby/mail/SpecialMailViewBoxUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/mail/Mail.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MailBox.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/NotificationMsgUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MailBoxUI)

static MailBox& Letters() { return MailBox::Inst(); }

void MailBoxUI::Apply() {
    const int count = Letters().curMailCount();
    UIUtil::SetActive(goEmpty, Letters().isComplete && !count);
    UIUtil::SetActive(text_Count, count > 0);
    UIUtil::SetText(text_Count, count == 1 ? Texts::oneLetter : Texts::soManyLetters, count);
    ApplyScroll();
    ApplyReceiveAll();
    if (Letters().isComplete) WarnOfExpiry();
}

// Who takes a letter far down the list stays there.
void MailBoxUI::ApplyScroll() {
    unitScroll->FillAgain(
        [this] { unitScroll->ShowList<MailBoxItemUI>(Letters().curMailCount(), Bind(this, &MailBoxUI::ApplyRow)); });
}

void MailBoxUI::ApplyRow(MailBoxItemUI& row, int index) {
    if (index >= Letters().curMailCount()) return;
    auto& mail = Letters().lstMail[size_t(index)];
    row.Apply(mail, index);
    row.SetSelect(Letters().isSelected(mail.mailUID));
    row.onRecv = Bind(this, &MailBoxUI::OnReceiveMail);
    row.onDelete = Bind(this, &MailBoxUI::OnDeleteMail);
    row.onSelect = Bind(this, &MailBoxUI::OnSelectMail);
}

void MailBoxUI::ApplyReceiveAll() {
    UIUtil::SetButtonName(button_RecvAll,
                          Letters().selectedMail.empty() ? Texts::takeFirstLetters : Texts::takeTickedLetters,
                          Mail::Define::RECV_MAIL_COUNT);
    UIUtil::SetButtonEnabled(button_RecvAll, !std::ranges::all_of(Letters().lstMail, &Mail::MailData::isSpecial));
}

void MailBoxUI::WarnOfExpiry() {
    constexpr auto expiring = Notification::Type::X_MailExpire;
    auto& news = *DataCenter::Inst::notificationMgr;
    if (!news.IsValid(expiring)) return;
    NotificationMsgUI::Open(expiring);
    news.ForceExpire(expiring);
    news.Refresh();
}

bool MailBoxUI::OpenSpecial(int64_t mailUID) {
    auto* mail = Letters().FindMail(mailUID);
    if (!mail || !mail->isSpecial()) return false;
    SpecialMailViewBoxUI::Open(mail->mailType, mailUID, mail->specialCode, mail->itemUnit);
    return true;
}

void MailBoxUI::OnReceiveAll() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (auto mailUIDs = Letters().MailsToReceive(); mailUIDs.empty())
        MessageBoxUI::Open(MsgType::Ok, Texts::openTopLettersSingly);
    else
        Net::GProtocol::OnSend_R_MAILITEM_RECV_ALL(std::move(mailUIDs));
}

void MailBoxUI::OnReceiveMail(int64_t mailUID) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!OpenSpecial(mailUID)) Net::GProtocol::OnSend_R_MAILITEM_RECV(mailUID);
}

void MailBoxUI::OnDeleteMail(int64_t mailUID) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (OpenSpecial(mailUID)) return;
    MessageBoxUI::Ask(Texts::askToDeleteLetter, [mailUID] { Net::GProtocol::OnSend_R_MAILITEM_DELETE(mailUID); });
}

void MailBoxUI::OnSelectMail(int64_t mailUID) {
    AppSound::PlayUISound(Letters().isSelected(mailUID) ? UIEffectSound::UnSelect : UIEffectSound::Select);
    if (!Letters().ToggleSelect(mailUID)) MessageBoxUI::Open(MsgType::Ok, Texts::fiveLettersAtATime);
    for (int i = 0; i < unitScroll->count(); ++i)
        if (auto row = unitScroll->FindItem<MailBoxItemUI>(i)) row->SetSelect(Letters().isSelected(row->mailUID()));
    ApplyReceiveAll();
}
