/*
 * Keeps the emblems and skins of each account in one table, told apart by kind, and the emblems it
 * has earned in another. A look's expires stays NULL until a look with hours is first worn, and
 * also for one that lasts for ever. Add puts a look in, Wear moves the isWorn mark and starts the
 * clock, and All and Worn pass over what has run out even while its row is still there.
 */
#include "service/account/Looks.h"

#include "service/account/EmblemConditionTBL.h"
#include "service/account/Experience.h"
#include "service/lobby/Badges.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"

namespace Service::Looks {
namespace {
const Schema looks(
    "looks", {"CREATE TABLE IF NOT EXISTS look (account INTEGER, kind INTEGER, tid INTEGER, hours INTEGER NOT NULL,"
              " expires INTEGER, isWorn INTEGER NOT NULL DEFAULT 0, isUsed INTEGER NOT NULL DEFAULT 0,"
              " PRIMARY KEY (account, kind, tid)) WITHOUT ROWID"});
const Schema earned(
    "earnedEmblem",
    {"CREATE TABLE IF NOT EXISTS earnedEmblem (account INTEGER, emblem INTEGER, PRIMARY KEY (account, emblem))"
     " WITHOUT ROWID"});

struct Refusals {
    Net::ReturnCode notOwned, owned, worn;
};
Refusals Of(Kind kind) {
    if (kind == Kind::Emblem) return {E_EMBLEM_NO_GOT_EMBLEM, E_EMBLEM_IS_EXISTS, E_EMBLEM_ALREADY_EQUIP};
    return {E_UISKIN_NO_GOT_UISKIN, E_UISKIN_IS_EXISTS, E_UISKIN_ALREADY_EQUIP};
}
}  // namespace

// NULL never compares as past, so looks without an expiry stay. The limit comes from SurelyPassed
// and not from unixepoch(), so the other queries can't count on a row being gone and test expires
// themselves.
void DropExpired(Session& player, Kind kind) {
    player.store().Run("DELETE FROM look WHERE account = ? AND kind = ? AND expires <= ?", player.account,
                       int(kind), SurelyPassed(player.store()));
    if (player.store().changed())
        Badge::AddNews(player, kind == Kind::Emblem ? Notification::Type::GameEmblem : Notification::Type::GameUISkin);
}

std::vector<Owned> All(Session& player, Kind kind) {
    DropExpired(player, kind);
    std::vector<Owned> owned;
    // One of 24 hours that was never worn has 86400 seconds left, and 82800 an hour after it was
    // first put on. One with 0 hours shows 0.
    for (auto& [tid, used, hours, remain] : player.store().Rows<int, int, int, int>(
             "SELECT tid, isUsed, hours, coalesce(expires - unixepoch(), hours * 3600) FROM look"
             " WHERE account = ? AND kind = ? AND (expires IS NULL OR expires > unixepoch())",
             player.account, int(kind)))
        owned.push_back({tid, used != 0, hours > 0, hours, remain});
    return owned;
}

int Worn(Store& store, int64_t account, Kind kind) {
    return store
        .Value<int>(
            "SELECT tid FROM look WHERE account = ? AND kind = ? AND isWorn"
            " AND (expires IS NULL OR expires > unixepoch())",
            account, int(kind))
        .value_or(0);
}

Net::EMBLEM_INFO Add(Session& player, Kind kind, int tid, int hours) {
    DropExpired(player, kind);
    // A row that has run out is made new again. For one still held the WHERE fails, nothing
    // changes, and the next line refuses.
    player.store().Run(
        "INSERT INTO look (account, kind, tid, hours) VALUES (?, ?, ?, ?) ON CONFLICT DO UPDATE"
        " SET hours = excluded.hours, expires = NULL, isWorn = 0, isUsed = 0 WHERE expires <= unixepoch()",
        player.account, int(kind), tid, hours);
    if (!player.store().changed()) throw Refusal{Of(kind).owned};
    return {tid, hours > 0, false, int16_t(hours), hours * 3600};
}

// A tid of 0 takes off what is worn. With nothing worn, Worn gives 0 too, so that request is
// refused as already worn.
Owned Wear(Session& player, Kind kind, int tid) {
    if (tid == Worn(player.store(), player.account, kind)) throw Refusal{Of(kind).worn};
    auto owned = All(player, kind);
    auto chosen = std::ranges::find(owned, tid, &Owned::tid);
    if (tid && chosen == owned.end()) throw Refusal{Of(kind).notOwned};
    // Clears the whole kind first, so that no more than one look of it is worn.
    player.store().Run("UPDATE look SET isWorn = 0 WHERE account = ? AND kind = ?", player.account, int(kind));
    if (!tid) return {.isUsed = true};
    // The coalesce keeps the first expiry: 24 hours begun at 1000 end at 87400, even if the look
    // is put on again at 5000. Without hours the CASE has no branch and gives NULL.
    player.store().Run(
        "UPDATE look SET isWorn = 1, isUsed = 1,"
        " expires = CASE WHEN hours > 0 THEN coalesce(expires, unixepoch() + hours * 3600) END"
        " WHERE account = ? AND kind = ? AND tid = ?",
        player.account, int(kind), tid);
    return *chosen;
}

std::vector<int> EarnedEmblems(Session& player) {
    int level = Experience::Level(player), days = Missions::Done(player, MissionType::Login);
    for (auto& condition : EmblemConditionTBL::GetDatas())
        if (level >= condition.level && days >= condition.days)
            player.store().Run("INSERT OR IGNORE INTO earnedEmblem (account, emblem) VALUES (?, ?)", player.account,
                               condition.emblemTID);
    std::vector<int> TIDs;
    for (auto& [TID] : player.store().Rows<int>("SELECT emblem FROM earnedEmblem WHERE account = ?", player.account))
        TIDs.push_back(TID);
    return TIDs;
}
}  // namespace Service::Looks
