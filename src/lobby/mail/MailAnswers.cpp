// What the player sees of his letters.
#include "cards/PlayerFactory.h"
#include "cards/items/ItemTBL.h"
#include "cards/utility/TextUtility.h"
#include "foundation/AppString.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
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

static void ShowTaken(std::string msg, ItemUnits items);

// One kind after the other: a pack's show hides the next question until it is over.
static void OpenFirstPack(const ItemUnits& items) {
    auto pack = MailInvenBoxUI::FindPack(items);
    if (!pack) return;
    ItemUnits others;
    for (auto& item : items)
        if (item.itemTID != pack->itemTID() && MailInvenBoxUI::FindPack({item})) others.push_back(item);
    MailInvenBoxUI::OpenPacks(*pack, [others] {
        if (!others.empty()) ShowTaken(AppString::GetString(Texts::morePacksWait), others);
    });
}

// Its packs can be opened right there.
static void ShowTaken(std::string msg, ItemUnits items) {
    MessageBoxData box{.msg = std::move(msg), .itemUnits = std::move(items)};
    if (auto pack = MailInvenBoxUI::FindPack(box.itemUnits)) {
        std::ranges::stable_partition(box.itemUnits, [](auto& item) { return !MailInvenBoxUI::FindPack({item}); });
        if (!MailInvenBoxUI::HasChoice(pack->itemTID())) MailInvenBoxUI::OfferToOpen(box);
        box.onMessage = [items = box.itemUnits](MsgID answer) {
            if (answer == MsgID::Ok) OpenFirstPack(items);
        };
    }
    ShowItems(std::move(box));
}

// All that was taken together, in one go.
static void ShowTaken(int lettersLeft) {
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    auto [letters, items] = std::exchange(box.taken, {});
    ShowTaken(Manage::Utility::GetStringFormat(lettersLeft ? Texts::someLettersHaveToWait : Texts::takenFromMail,
                                               letters + lettersLeft, letters),
              std::move(items));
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
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    if (!result.isOK()) {
        if (box.taken.letters) ShowTaken(0);
        return OnMailFailure(result);
    }
    box.selectedMail.clear();
    box.RemoveMails(received.successMails);
    box.taken.letters += int(received.successMails.size());
    std::ranges::move(received.items, std::back_inserter(box.taken.items));
    ShowTaken(int(received.failedMails.size()));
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
