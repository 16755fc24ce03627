// What the player sees of his letters.
#include "cards/PlayerFactory.h"
#include "cards/items/ItemTBL.h"
#include "cards/utility/TextUtility.h"
#include "foundation/AppString.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Club.h"
#include "protocol/mail/Mail.h"
#include "texts/Answers.h"
#include "texts/MailBox.h"
#include "texts/ShopScreens.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;

static Mail::MailData ToMail(const Net::MailData& from) {
    Mail::MailData mail{.mailUID = from.mailUID, .mailType = from.mailType};
    mail.expireTimer.Active(from.remainSec);
    if (Mail::Utility::TryParseSpecialType(from.mailType)) {
        mail.itemUnit = ItemUnitEx(from.itemTID, from.itemCount);
        mail.specialCode = from.cardTID;
    } else if (from.cardTID > 0) {
        mail.itemUnit = ItemUnitEx(from.itemTID, 1);
        mail.playerBase = PlayerFactory::BuildNewCard(from.cardTID);
    } else if (from.itemTID > 0) {
        mail.itemUnit = ItemUnitEx(from.itemTID, from.itemCount);
    }
    return mail;
}

// Asks for the next page until all letters are there.
RECEIVE(A_MAILITEM_LIST) {
    Net::MailListData page;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_LIST(packet, page);
    if (!result.isOK()) return OrShowFailure(result);
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    const int before = box.curMailCount();
    for (auto& mail : page.mailDatas)  // a letter that arrives between two pages pushes one that is known into the next
        if (!box.FindMail(mail.mailUID)) box.lstMail.push_back(ToMail(mail));
    box.isComplete = box.curMailCount() == before || box.curMailCount() >= page.maxMailCount;
    if (box.isComplete) {
        MailInvenBoxUI::Active();
        HomeMenuBoxUI::Close();
    } else {
        Net::GProtocol::OnSend_R_MAILITEM_LIST(box.nxtMailIndex(), Mail::Define::REQ_MAIL_COUNT);
    }
    return result;
}

// What the letters held. A player is shown with his portrait, and further ones by their names.
static void ShowTaken(const Net::MailRecvData& received) {
    using Manage::Utility::GetStringFormat;
    const size_t taken = received.successMails.size(), waiting = received.failedMails.size();
    MessageBoxData box{
        .msg = GetStringFormat(waiting ? Texts::someLettersHaveToWait : Texts::takenFromMail, taken + waiting, taken),
        .itemUnits = received.items};
    for (auto& card : received.cards)
        if (!box.player)
            box.player = card;
        else
            box.playerDesc += (box.playerDesc.empty() ? "+ " : ", ") + card->name();
    ShowItems(std::move(box));
}

// A letter that has run out while the list was open is still there: it is read anew.
static Net::Result OnMailFailure(const Net::Result& failure) {
    if (failure.returnCode() == Net::ReturnCode::E_MAILBOX_INVALID_MAILITEM) {
        MailInvenBoxUI::GetSetInfo().mailInfo.Reset();
        Net::GProtocol::OnSend_R_MAILITEM_LIST(1, Mail::Define::REQ_MAIL_COUNT);
    }
    return OrShowFailure(failure);
}

RECEIVE(A_MAILITEM_RECV) {
    Net::MailRecvData received;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_RECV(packet, received);
    if (!result.isOK()) return OnMailFailure(result);
    // The letter doesn't tell how far a player has come on the way to his next enhancement; his club does.
    if (!received.cards.empty()) Net::GProtocol::OnSend_R_MYCLUB_INFO();
    ShowTaken(received);
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    box.selectedMail.clear();
    box.RemoveMails(received.successMails);
    MailInvenBoxUI::RefreshBox();
    return result;
}

RECEIVE(A_MAILITEM_DELETE) {
    Net::MailDelData deleted;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_DELETE(packet, deleted);
    if (!result.isOK()) return OnMailFailure(result);
    MailInvenBoxUI::GetSetInfo().mailInfo.RemoveMails(deleted.mails);
    MailInvenBoxUI::Active();
    return result;
}
