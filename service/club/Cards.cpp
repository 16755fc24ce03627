#include "service/club/Cards.h"

#include <set>
#include <sstream>

#include "cards/PlayerFactory.h"
#include "cards/club/Development.h"
#include "cards/club/MyClubInfo.h"
#include "runtime/base/Format.h"
#include "runtime/base/Hex.h"
#include "service/club/Rolls.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Cards {
namespace {
constexpr int64_t nobody = 0;  // the account of cards that are in no club

const Schema cardTables(
    "cards",
    {"CREATE TABLE IF NOT EXISTS club (account INTEGER PRIMARY KEY, team INTEGER NOT NULL, cardMax INTEGER NOT NULL);"
     "CREATE TABLE IF NOT EXISTS card (uid INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,"
     " tid INTEGER NOT NULL, isTradeable INTEGER NOT NULL, created INTEGER NOT NULL DEFAULT (unixepoch()));"
     "CREATE INDEX IF NOT EXISTS cardsOfAccount ON card (account)",
     // `list` is a RosterType, `position` a PlayerPosition, `trained` two hex digits for each PlayerDetailStat.
     "ALTER TABLE club ADD COLUMN farmMax INTEGER NOT NULL DEFAULT 10;"
     "ALTER TABLE card ADD COLUMN list INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN slot INTEGER NOT NULL DEFAULT -1;"
     "ALTER TABLE card ADD COLUMN position INTEGER NOT NULL DEFAULT 13;"
     "ALTER TABLE card ADD COLUMN isLock INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN exp INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN trainings INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN trained TEXT NOT NULL DEFAULT '';"
     "ALTER TABLE card ADD COLUMN skill1 INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN skill2 INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN skill3 INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN enhance INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN enhancePoint INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN conditionSteps INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN conditionDay INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN usedStamina INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE card ADD COLUMN fatigue INTEGER NOT NULL DEFAULT 0"});

void ReadTrained(const std::string& text, Growth& growth) {
    for (size_t stat = 0; stat < growth.trainingStats.size() && 2 * stat < text.size(); ++stat)
        growth.trainingStats[stat] = uint8_t(std::stoi(text.substr(2 * stat, 2), nullptr, 16));
}

void SaveGrowth(Session& player, int uid, const Growth& growth) {
    player.store().Run(
        "UPDATE card SET exp = ?, trainings = ?, trained = ?, skill1 = ?, skill2 = ?, skill3 = ?, enhance = ?,"
        " enhancePoint = ? WHERE uid = ?",
        growth.exp, growth.trainingCount, ToHex(growth.trainingStats), growth.skillTIDs[0], growth.skillTIDs[1],
        growth.skillTIDs[2], growth.enhanceCount, growth.enhancePoint, uid);
}

template <class... Values>
std::vector<Owned> Select(Session& player, std::string_view which, const Values&... values) {
    auto sql = Format(
        "SELECT uid, tid, list, slot, position, exp, trainings, trained, skill1, skill2, skill3, enhance, enhancePoint,"
        " iif(conditionDay = ?, conditionSteps, 0), usedStamina, fatigue, isLock, isTradeable, created"
        " FROM card WHERE account = ? {0}",
        which);
    std::vector<Owned> cards;
    for (auto& row : player.store()
                         .Rows<int, int, RosterType, int, PlayerPosition, int, int, std::string, int, int, int, int,
                               int, int, int, int, bool, bool, int64_t>(sql, Day::Today(), player.account, values...)) {
        auto& card = cards.emplace_back();
        auto& growth = card.growth;
        std::string trained;
        std::tie(card.uid, card.tid, card.place.list, card.place.slot, card.place.position, growth.exp,
                 growth.trainingCount, trained, growth.skillTIDs[0], growth.skillTIDs[1], growth.skillTIDs[2],
                 growth.enhanceCount, growth.enhancePoint, card.conditionSteps, card.usedStamina, card.fatigue,
                 card.isLock, card.isTradeable, card.created) = row;
        ReadTrained(trained, growth);
    }
    return cards;
}
}  // namespace

Row<PlayerData> Owned::design() const {
    auto row = PlayerTBL::GetData(tid);
    if (!row) throw Refusal{E_PLAYER_IS_INVALID};
    return row;
}

bool Owned::isPitcher() const { return PlayerDefinePositionIdTBL::IsPitcher(design()->mainposition); }

Net::MYCLUB_CARD Owned::ToPacket() const {
    auto row = PlayerTBL::GetData(tid);
    return {.cardUID = uid,
            .cardTID = tid,
            .isLock = isLock,
            .trainingExp = growth.exp,
            .trainingCount = uint8_t(growth.trainingCount),
            .conditionTID = row ? row->conditionTID : 0,
            .conditionSteps = uint8_t(conditionSteps),
            .usedStamina = uint8_t(usedStamina),
            .fatigue = uint8_t(fatigue),
            .isTradeable = isTradeable,
            .enhanceCount = uint8_t(growth.enhanceCount),
            .enhancePoint = growth.enhancePoint,
            .createTime = Day::Now() - TimeSpan::FromSeconds(double(Day::UnixNow() - created)),
            .trainingStats = growth.trainingStats,
            .skillTIDs = growth.skillTIDs};
}

Shared<PlayerBase> Owned::ToPlayer() const {
    auto card = PlayerFactory::BuildNewCard(uid, tid);
    if (!card) throw Refusal{E_PLAYER_IS_INVALID};
    card->rosterNO = +place.list;
    card->SetIndex(place.slot);
    card->SetPosition(place.position);
    card->isLock = isLock;
    MyClub::Develop(*card, {growth.exp, growth.trainingCount, growth.trainingStats, growth.skillTIDs,
                            growth.enhanceCount, growth.enhancePoint});
    card->ApplyCondition(design()->conditionTID, conditionSteps, int(Day::Now().dayOfWeek()));
    return card;
}

int Owned::Learn(int exp) {
    MyClub::Training training(tid, design()->cardKindTID);
    training.Build(growth.exp, growth.trainingCount);
    const int learned = training.isAbleExpUp() ? std::min(exp, training.missingExp()) : 0;
    growth.exp += learned;
    return learned;
}

bool hasClub(Session& player) {
    return player.store().Value<int>("SELECT 1 FROM club WHERE account = ?", player.account).has_value();
}

int Room(Session& player) {
    auto room = player.store().Value<int>(
        "SELECT cardMax - (SELECT count(*) FROM card WHERE account = club.account AND list = ?) FROM club"
        " WHERE account = ?",
        RosterType::Inven, player.account);
    if (!room) throw Refusal{E_ITEM_NOT_CREATED_MYCLUB};
    return std::max(0, *room);
}

std::vector<Owned> All(Session& player) { return Select(player, "ORDER BY uid"); }

std::vector<Owned> In(Session& player, RosterType list) {
    return Select(player, "AND list = ? ORDER BY slot, uid", list);
}

Owned Find(Session& player, int uid) {
    auto found = Select(player, "AND uid = ?", uid);
    if (found.empty()) throw Refusal{hasClub(player) ? E_CARD_INVALID_CARDUID : E_MYCLUB_NEED_CREATE};
    return found[0];
}

std::vector<Owned> Find(Session& player, const std::vector<int>& uids) {
    if (!hasClub(player)) throw Refusal{E_MYCLUB_NEED_CREATE};
    if (uids.empty()) throw Refusal{E_CARD_INVALID_CARDUID};
    std::vector<Owned> cards;
    for (int uid : uids) cards.push_back(Find(player, uid));
    if (std::set(uids.begin(), uids.end()).size() != uids.size()) throw Refusal{E_CARD_DUPLICATED_CARDUID};
    return cards;
}

Net::NEW_CARD Add(Session& player, int cardTID, bool isTradeable) {
    auto design = Owned{.tid = cardTID}.design();
    auto skills = Rolls::Skills(*design);
    player.store().Run("INSERT INTO card (account, tid, isTradeable, skill1, skill2, skill3) VALUES (?, ?, ?, ?, ?, ?)",
                       player.account, cardTID, isTradeable, skills[0], skills[1], skills[2]);
    return {.cardUID = int(player.store().lastId()),
            .cardTID = cardTID,
            .conditionTID = design->conditionTID,
            .attributeTIDs = skills,
            .isTradeable = isTradeable};
}

void Save(Session& player, const Owned& card) {
    player.store().Run(
        "UPDATE card SET tid = ?, list = ?, slot = ?, position = ?, conditionSteps = ?, conditionDay = ?,"
        " usedStamina = ?, fatigue = ?, isLock = ?, isTradeable = ? WHERE uid = ? AND account = ?",
        card.tid, card.place.list, card.place.slot, card.place.position, card.conditionSteps, Day::Today(),
        card.usedStamina, card.fatigue, card.isLock, card.isTradeable, card.uid, player.account);
    if (player.store().changed()) SaveGrowth(player, card.uid, card.growth);
}

void Remove(Session& player, const Owned& card) {
    Leave(player, card);
    Destroy(player, card.uid);
}

int Make(Session& player, int cardTID, const Growth& growth) {
    player.store().Run("INSERT INTO card (account, tid, isTradeable) VALUES (?, ?, 1)", nobody, cardTID);
    const int uid = int(player.store().lastId());
    SaveGrowth(player, uid, growth);
    return uid;
}

void Leave(Session& player, const Owned& card) {
    if (card.isLock) throw Refusal{E_CARD_IS_LOCK};
    if (card.place.list == RosterType::Lineup) throw Refusal{E_MYCLUB_EXISTS_LINEUP};
    if (card.place.list == RosterType::Storage) throw Refusal{E_MYCLUB_EXISTS_FARM};
    player.store().Run("UPDATE card SET account = ? WHERE uid = ? AND account = ?", nobody, card.uid, player.account);
    if (!player.store().changed()) throw Refusal{E_CARD_INVALID_CARDUID};
}

Owned Join(Session& player, int uid) {
    if (!Room(player)) throw Refusal{E_CARD_SIZE_IS_OVERFLOW};
    player.store().Run("UPDATE card SET account = ?, created = unixepoch() WHERE uid = ? AND account = ?",
                       player.account, uid, nobody);
    if (!player.store().changed()) throw Error(Format("card {0} belongs to somebody", uid));
    return Find(player, uid);
}

void Destroy(Session& player, int uid) {
    player.store().Run("DELETE FROM card WHERE uid = ? AND account = ?", uid, nobody);
}

std::string ToText(const Growth& growth) {
    auto& skills = growth.skillTIDs;
    return Format("{0} {1} {2} {3} {4} {5} {6} {7}", growth.exp, growth.trainingCount, skills[0], skills[1], skills[2],
                  growth.enhanceCount, growth.enhancePoint, ToHex(growth.trainingStats));
}

Growth GrowthOf(const std::string& text) {
    Growth growth;
    auto& skills = growth.skillTIDs;
    std::string trained;
    std::istringstream(text) >> growth.exp >> growth.trainingCount >> skills[0] >> skills[1] >> skills[2] >>
        growth.enhanceCount >> growth.enhancePoint >> trained;
    ReadTrained(trained, growth);
    return growth;
}
}  // namespace Service::Cards
