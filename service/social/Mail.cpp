#include "service/social/Mail.h"

#include "account/UserLevelTBL.h"
#include "cards/items/ItemTBL.h"
#include "facts/mail/SpecialMail.h"
#include "protocol/packets/MailPackets.h"
#include "runtime/base/Format.h"
#include "service/account/Experience.h"
#include "service/account/Looks.h"
#include "service/club/Cards.h"
#include "service/lobby/Badges.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"
#include "service/shop/Rewards.h"

namespace Service::Mail {
namespace {
// With an item, or with a card: a new one of the design `card`, or the one that has `cardUID`. An invitation has its
// code in the place of the card.
const Schema letters(
    "letters",
    {"CREATE TABLE IF NOT EXISTS letter (uid INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,"
     " type INTEGER NOT NULL, item INTEGER NOT NULL, count INTEGER NOT NULL, card INTEGER NOT NULL DEFAULT 0,"
     " expires INTEGER NOT NULL);"
     "CREATE INDEX IF NOT EXISTS lettersOfAccount ON letter (account)",
     "ALTER TABLE letter ADD COLUMN cardUID INTEGER NOT NULL DEFAULT 0"});

constexpr int lifetime = 30 * 24 * 3600, soon = 24 * 3600;
constexpr int64_t never = 253'402'300'799;  // the last second that dates can tell
constexpr size_t mostAtOnce = 5;

int Count(Session& player, int64_t withinSeconds = never) {
    return *player.store().Value<int>(
        "SELECT count(*) FROM letter WHERE account = ? AND expires > unixepoch() AND expires <= unixepoch() + ?",
        player.account, withinSeconds);
}
const Badge badge(Notification::Type::MailBox, [](Session& player) { return Count(player); });

bool OwnsLook(Session& player, int itemTID) {
    using enum ItemStorageCategory;
    auto item = ItemTBL::GetData(itemTID);
    if (!item || (item->storageCategory != Emblem && item->storageCategory != Skin)) return false;
    auto owned = Looks::All(player, item->storageCategory == Emblem ? Looks::Kind::Emblem : Looks::Kind::Skin);
    return std::ranges::count(owned, item->itemEffectValue, &Looks::Owned::tid) > 0;
}

// At the highest level there is nothing left to gain by them.
bool isOutgrown(Session& player, int itemTID) {
    const auto item = ItemTBL::GetData(itemTID);
    return item && item->itemEffectType == ItemEffectType::AccountExp &&
           Experience::Level(player) == UserLevelTBL::maxLevel();
}

// Nobody can have an emblem or a skin twice: such a letter brings gold, and its title says why. So does a fan letter to
// whoever has the highest level.
Net::MailData AsItPays(Session& player, Net::MailData letter) {
    constexpr int goldInstead = 2000, goldForFanLetter = 500;
    if (!letter.cardTID && isOutgrown(player, letter.itemTID)) {
        letter.itemTID = ItemTBL::GetMoneyTID(MoneyType::Gold);
        letter.itemCount *= goldForFanLetter;
        return letter;
    }
    if (letter.cardTID || !OwnsLook(player, letter.itemTID)) return letter;
    letter.mailType = uint8_t(From::InPlaceOfLook);
    letter.itemTID = ItemTBL::GetMoneyTID(MoneyType::Gold);
    letter.itemCount = goldInstead;
    return letter;
}

void DropLapsed(Session& player) {
    player.store().Run("DELETE FROM letter WHERE account = ? AND expires <= ?", player.account,
                       SurelyPassed(player.store()));
    if (player.store().changed()) Badge::Tell(player);
}

const Handler list([](Session& player, const Net::R_MAILITEM_LIST& asked, Net::A_MAILITEM_LIST& answer) {
    if (asked.mailIndex < 1 || asked.mailCount < 1) return E_PAGE_IS_INVALID;
    DropLapsed(player);
    answer.maxMailCount = Count(player);
    answer.expiringCount = Count(player, soon);
    for (auto& [uid, type, item, count, card, remainSec] : player.store().Rows<int64_t, int, int, int64_t, int, int>(
             "SELECT uid, type, item, count, card, min(expires - unixepoch(), iif(expires < ?, ?, 0x7fffffff))"
             " FROM letter WHERE account = ? AND expires > unixepoch() ORDER BY uid DESC LIMIT ? OFFSET ?",
             never, lifetime, player.account, std::min(asked.mailCount, UINT8_MAX), asked.mailIndex - 1))
        answer.mailDatas.push_back(AsItPays(player, {uid, uint8_t(type), item, count, card, 0, remainSec}));
    return S_SUCCESS;
});

void GiveCard(Session& player, int cardTID, int cardUID, Net::A_MAILITEM_RECV& answer) {
    if (!Cards::hasClub(player)) throw Refusal{E_MAILBOX_RECVFAIL_CARD_NEED_MYCLUB};
    if (!Cards::Room(player)) throw Refusal{E_CARD_SIZE_IS_OVERFLOW};
    const auto design = Cards::Owned{.tid = cardTID}.design();  // a refusal must find the card still in the letter
    const auto card =
        cardUID ? Cards::Join(player, cardUID) : Cards::Find(player, Cards::Add(player, cardTID, true).cardUID);
    answer.cards.push_back({.cardUID = card.uid,
                            .cardTID = card.tid,
                            .cardExp = card.growth.exp,
                            .trainingCount = uint8_t(card.growth.trainingCount),
                            .conditionTID = design->conditionTID,
                            .enhanceCount = uint8_t(card.growth.enhanceCount),
                            .trainingStats = card.growth.trainingStats,
                            .attributeTIDs = card.growth.skillTIDs,
                            .isTradeable = card.isTradeable});
}

// A letter that can't be taken now stays what it is.
void Open(Session& player, int64_t uid, Rewards& rewards, Net::A_MAILITEM_RECV& answer) {
    auto rows = player.store().Rows<int, int, int64_t, int, int>(
        "SELECT type, item, count, card, cardUID FROM letter WHERE uid = ? AND account = ? AND expires > unixepoch()",
        uid, player.account);
    if (rows.empty()) throw Refusal{E_MAILBOX_INVALID_MAILITEM};
    auto [type, item, count, card, cardUID] = rows[0];
    if (::Mail::Utility::TryParseSpecialType(type)) card = 0;  // it is a code
    auto letter = AsItPays(player, {.itemTID = item, .itemCount = count, .cardTID = card});
    if (card)
        GiveCard(player, card, cardUID, answer);
    else
        rewards.Give(player, letter.itemTID, letter.itemCount);
    player.store().Run("DELETE FROM letter WHERE uid = ?", uid);
}

const Handler receive([](Session& player, const Net::R_MAILITEM_RECV& asked, Net::A_MAILITEM_RECV& answer) {
    Rewards rewards;
    auto fault = E_MAILBOX_INVALID_MAILITEM;
    if (asked.mailUIDs.size() > mostAtOnce) return E_MAILBOX_RECVFAIL;
    for (int64_t uid : asked.mailUIDs) {
        try {
            Open(player, uid, rewards, answer);
            answer.successMails.push_back(uid);
        } catch (const Refusal& refusal) {
            answer.failedMails.push_back(uid);
            fault = refusal.code;
        }
    }
    if (answer.successMails.empty()) return fault;
    rewards.MoveTo(player, answer);
    Missions::Count(player, MissionType::TakeMail, int(answer.successMails.size()));
    Badge::Tell(player);
    return S_SUCCESS;
});

const Handler remove([](Session& player, const Net::R_MAILITEM_DELETE& asked, Net::A_MAILITEM_DELETE& answer) {
    const auto cardUID = player.store().Value<int>("SELECT cardUID FROM letter WHERE uid = ? AND account = ?",
                                                   asked.mailUID, player.account);
    if (!cardUID) return E_MAILBOX_INVALID_MAILITEM;
    player.store().Run("DELETE FROM letter WHERE uid = ?", asked.mailUID);
    if (*cardUID) Cards::Destroy(player, *cardUID);
    answer.mailUID = asked.mailUID;
    Badge::Tell(player);
    return S_SUCCESS;
});

// Missions and goals pay often, and little: that is put into the letter with the same that waits already.
bool AddToLetter(Session& player, From from, int itemTID, int64_t count, int64_t expires) {
    using enum ItemStorageCategory;
    const auto item = ItemTBL::GetData(itemTID);
    const bool isSmall = from == From::Mission || from == From::Achievement || from == From::Goals;
    if (!isSmall || !item || item->storageCategory == Emblem || item->storageCategory == Skin) return false;
    player.store().Run(
        "UPDATE letter SET count = count + ?, expires = max(expires, ?) WHERE uid ="
        " (SELECT max(uid) FROM letter WHERE account = ? AND type = ? AND item = ? AND expires > unixepoch())",
        count, expires, player.account, int(from), itemTID);
    return player.store().changed();
}

void Write(Session& player, From from, int itemTID, int64_t count, int64_t expires, int code = 0) {
    player.store().Run("INSERT INTO letter (account, type, item, count, expires, card) VALUES (?, ?, ?, ?, ?, ?)",
                       player.account, int(from), itemTID, count, expires, code);
    Badge::Tell(player);
}
}  // namespace

void Send(Session& player, From from, int itemTID, int64_t count) {
    const int64_t expires = PassedAtMost(player.store()) + lifetime;
    if (AddToLetter(player, from, itemTID, count, expires))
        Badge::Tell(player);
    else
        Write(player, from, itemTID, count, expires);
}

void SendInvitation(Session& player, int code, int itemTID, int64_t count) {
    Write(player, From::Invitation, itemTID, count, PassedAtMost(player.store()) + lifetime, code);
}

void SendGold(Session& player, From from, int64_t amount) {
    Write(player, from, ItemTBL::GetMoneyTID(MoneyType::Gold), amount, never);
}

void SendCard(Session& player, From from, int cardUID) {
    player.store().Run(
        "INSERT INTO letter (account, type, item, count, expires, card, cardUID)"
        " SELECT ?, ?, 0, 0, ?, tid, uid FROM card WHERE uid = ?",
        player.account, int(from), never, cardUID);
    if (!player.store().changed()) throw Error(Format("there is no card {0} to send", cardUID));
    Badge::Tell(player);
}
}  // namespace Service::Mail
