#include "protocol/mail/Mail.h"

#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"
#include "facts/club/NewClubCard.h"
#include "facts/mail/MailBox.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/shop/NewCards.h"

namespace Net::GProtocol {
namespace {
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

Result OnRecv_A_MAILITEM_LIST(PacketRead& packet, MailListData& page) {
    auto result = Answer(packet, page);
    if (page.expiringCount < 1) return result;
    auto& badges = *DataCenter::Inst::notificationMgr;
    badges.AddDataByClient(Notification::Type::X_MailExpire, page.expiringCount);
    badges.Refresh();
    return result;
}

Result OnRecv_A_MAILITEM_RECV(PacketRead& packet, MailRecvData& received) {
    A_MAILITEM_RECV answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    received = ToRecvData(answer);
    CountNewCards(answer.cards.size());
    CountNewItems(answer.items.size());
    TakeContents(answer);
    return result;
}

Result OnRecv_A_MAILITEM_DELETE(PacketRead& packet, MailDelData& deleted) {
    A_MAILITEM_DELETE answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) deleted.mails = {answer.mailUID};
    return result;
}
}  // namespace Net::GProtocol
