#include "protocol/mail/Mail.h"

#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "facts/club/NewClubCard.h"
#include "facts/mail/MailBox.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/club/Club.h"
#include "protocol/shop/NewCards.h"

namespace Net::GProtocol {
namespace {
Mail::MailData ToMail(const MailData& from) {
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

void WarnOfExpiring(int letters) {
    if (letters < 1) return;
    auto& badges = *DataCenter::Inst::notificationMgr;
    badges.AddDataByClient(Notification::Type::X_MailExpire, letters);
    badges.Refresh();
}

void TakeAway(const std::vector<int64_t>& letters) {
    MailBox::Inst().RemoveMails(letters);
    MailBox::changed.Raise();
}

// A letter that has run out while the list was open is still there: it is read anew.
Result OrReadAnew(const Result& result) {
    if (result.returnCode() != ReturnCode::E_MAILBOX_INVALID_MAILITEM) return result;
    MailBox::Inst().Reset();
    OnSend_R_MAILITEM_LIST(1, Mail::Define::REQ_MAIL_COUNT);
    return result;
}

void AddCount(ItemUnits& received, int itemTID, int64_t count) {
    auto same = std::ranges::find(received, itemTID, &ItemUnitEx::itemTID);
    if (same == received.end())
        received.emplace_back(itemTID, count);
    else
        same->AddCount(count);
}

Shared<PlayerBase> ToCard(const MAIL_CARD& from) {
    StatUnit training;
    for (size_t i = 0; i < from.trainingStats.size(); ++i)
        training.Add(PlayerDetailStat(int(i)), from.trainingStats[i]);
    std::array<MyClub::Attribute, 3> attributes;
    for (int slot = 0; slot < 3; ++slot) attributes[size_t(slot)] = {slot, from.attributeTIDs[size_t(slot)]};
    auto card =
        MyClub::BuildMyClubCard(from.cardUID, from.cardTID, from.cardExp, from.trainingCount, training, attributes);
    if (card) Welcome(*card, from.conditionTID, from.enhanceCount, from.isTradeable == 1);
    return card;
}

// An emblem or skin comes by its own number, and is shown as the item that gives it.
template <class Look>
void AddLook(ItemUnits& received, ItemStorageCategory category, const Look& look) {
    for (auto& item : ItemTBL::GetDatas())
        if (item.storageCategory == category && item.itemEffectValue == look.TID &&
            (item.itemEffectType == ItemEffectType::Emblem_Period ||
             item.itemEffectType == ItemEffectType::Skin_Period) == bool(look.isPeriod))
            return AddCount(received, item.TID, std::max<int64_t>(look.expireHour, 1));
}

MailRecvData ToRecvData(const A_MAILITEM_RECV& answer) {
    MailRecvData received{answer.successMails, answer.failedMails, {}, {}};
    for (auto& item : answer.items) AddCount(received.items, item.itemTID, item.count);
    for (auto& item : answer.teamEquipment) AddCount(received.items, item.itemTID, item.count);
    for (auto& emblem : answer.emblems) AddLook(received.items, ItemStorageCategory::Emblem, emblem);
    for (auto& skin : answer.skins) AddLook(received.items, ItemStorageCategory::Skin, skin);
    AddMoney(received.items, answer.gained);
    for (auto& from : answer.cards)
        if (auto card = ToCard(from)) received.cards.push_back(card);
    return received;
}
}  // namespace

Result OnSend_R_MAILITEM_LIST(int mailIndex, int mailCount) { return Request(R_MAILITEM_LIST{mailIndex, mailCount}); }
Result OnSend_R_MAILITEM_RECV(int64_t mailUID) { return Request(R_MAILITEM_RECV{{mailUID}}); }
Result OnSend_R_MAILITEM_RECV_ALL(std::vector<int64_t> mailUIDs) {
    mailUIDs.resize(std::min(mailUIDs.size(), size_t(Mail::Define::RECV_MAIL_COUNT)));
    return Request(R_MAILITEM_RECV{std::move(mailUIDs)});
}
Result OnSend_R_MAILITEM_DELETE(int64_t mailUID) { return Request(R_MAILITEM_DELETE{mailUID}); }

Result OnRecv_A_MAILITEM_LIST(PacketRead& packet) {
    MailListData page;
    auto result = Answer(packet, page);
    if (!result.isOK()) return result;
    WarnOfExpiring(page.expiringCount);
    auto& box = MailBox::Inst();
    const int before = box.curMailCount();
    for (auto& mail : page.mailDatas)  // a letter that arrives between two pages pushes one that is known into the next
        if (!box.FindMail(mail.mailUID)) box.lstMail.push_back(ToMail(mail));
    box.isComplete = box.curMailCount() == before || box.curMailCount() >= page.maxMailCount;
    MailBox::changed.Raise();
    if (!box.isComplete) OnSend_R_MAILITEM_LIST(box.nxtMailIndex(), Mail::Define::REQ_MAIL_COUNT);
    return result;
}

Result OnRecv_A_MAILITEM_RECV(PacketRead& packet, MailRecvData& received) {
    A_MAILITEM_RECV answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return OrReadAnew(result);
    received = ToRecvData(answer);
    CountNewCards(answer.cards.size());
    CountNewItems(answer.items.size());
    TakeContents(answer);
    MailBox::Inst().selectedMail.clear();
    TakeAway(answer.successMails);
    // The letter doesn't tell how far a player has come on the way to his next enhancement; his club does.
    if (!received.cards.empty()) OnSend_R_MYCLUB_INFO();
    return result;
}

Result OnRecv_A_MAILITEM_DELETE(PacketRead& packet) {
    A_MAILITEM_DELETE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return OrReadAnew(result);
    TakeAway({answer.mailUID});
    return result;
}
}  // namespace Net::GProtocol
