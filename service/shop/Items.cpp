#include "service/shop/Items.h"

#include "runtime/base/Format.h"
#include "service/server/Handler.h"

namespace Service::Items {
namespace {
const Schema items(
    "items", {"CREATE TABLE IF NOT EXISTS item (uid INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,"
              " tid INTEGER NOT NULL, count INTEGER NOT NULL CHECK (count > 0), expires INTEGER);"  // in Unix time
              "CREATE INDEX IF NOT EXISTS itemsOfAccount ON item (account, tid)"});

constexpr auto columns =
    "SELECT uid, tid, count, coalesce(expires - unixepoch(), 0) FROM item"
    " WHERE account = ? AND (expires IS NULL OR expires > unixepoch())";

Owned Read(const std::tuple<int, int, int, int>& row) {
    auto [uid, tid, count, expireSec] = row;
    auto item = ItemTBL::GetData(tid);
    return {uid, tid, count, expireSec, item ? item->itemEffectValue : 0};
}

int Insert(Session& player, const ItemData& item, int count, int expireSec) {
    auto& store = player.store();
    if (item.isAccrue && !expireSec) {
        auto heap = store.Value<int>(
            "UPDATE item SET count = count + ? WHERE account = ? AND tid = ? AND expires IS NULL"
            " RETURNING uid",
            count, player.account, item.TID);
        if (heap) return *heap;
    }
    store.Run(
        "INSERT INTO item (account, tid, count, expires)"
        " VALUES (?, ?, ?, CASE WHEN ?4 > 0 THEN unixepoch() + ?4 END)",
        player.account, item.TID, count, expireSec);
    return int(store.lastId());
}
}  // namespace

Owned Add(Session& player, const ItemData& item, int count, int expireSec) {
    return {Insert(player, item, count, expireSec), item.TID, count, expireSec, item.itemEffectValue};
}

std::vector<Owned> All(Session& player) {
    std::vector<Owned> owned;
    for (auto& row : player.store().Rows<int, int, int, int>(columns, player.account)) owned.push_back(Read(row));
    return owned;
}

Owned Find(Session& player, int uid) {
    static const std::string one = Format("{0} AND uid = ?", columns);
    auto found = player.store().Rows<int, int, int, int>(one, player.account, uid);
    if (found.empty()) throw Refusal{E_ITEM_NOT_FOUND_ITEM_FROM_INVENUID};
    return Read(found[0]);
}

Owned StartClock(Session& player, int uid) {
    player.store().Run(
        "UPDATE item SET expires = unixepoch() + count * 3600 WHERE account = ? AND uid = ? AND expires IS NULL",
        player.account, uid);
    return Find(player, uid);
}

Owned Use(Session& player, int uid, int count) {
    Owned item = Find(player, uid);
    if (count < 1 || count > item.count) throw Refusal{E_ITEM_NOT_ENOUGH};
    item.count -= count;
    if (item.count)
        player.store().Run("UPDATE item SET count = ? WHERE uid = ?", item.count, uid);
    else
        player.store().Run("DELETE FROM item WHERE uid = ?", uid);
    return item;
}
}  // namespace Service::Items
