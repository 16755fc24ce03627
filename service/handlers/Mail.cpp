#include "service/Mail.h"

namespace Service::Mail {
namespace {
const Schema letters(
    "CREATE TABLE IF NOT EXISTS letter (uid INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,"
    " type INTEGER NOT NULL, item INTEGER NOT NULL, count INTEGER NOT NULL, expires INTEGER NOT NULL);"
    "CREATE INDEX IF NOT EXISTS lettersOfAccount ON letter (account)");

constexpr int lifetime = 30 * 24 * 3600;
}  // namespace

void Send(Session& player, From from, int itemTID, int64_t count) {
    player.store().Run("INSERT INTO letter (account, type, item, count, expires) VALUES (?, ?, ?, ?, unixepoch() + ?)",
                       player.account, int(from), itemTID, count, lifetime);
}
}  // namespace Service::Mail
