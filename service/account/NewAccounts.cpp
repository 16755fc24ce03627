/*
 * Limits how many new accounts may come, and clears away those that left no trace. LetIn looks
 * first for room among the account numbers, then at the day's count, which is kept for all
 * newcomers together under account 0.
 */
#include "service/account/NewAccounts.h"

#include "runtime/base/Format.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Daily.h"

namespace Service::NewAccounts {
namespace {
constexpr int mostFromOutside = 12;  // a day
constexpr auto E_LOGIN_COME_TOMORROW = Net::ReturnCode(20004), E_LOGIN_HOUSE_IS_FULL = Net::ReturnCode(20005);

// Every account that any table names, but for what each newcomer is given.
std::string AllThatAreKnown(Store& store) {
    // The tables are found through the schema, so a new one is searched too if its column has one
    // of these names. The coalesce matters: a single NULL inside NOT IN would keep every account
    // from being deleted.
    std::string known;
    for (auto& [table, column] : store.Rows<std::string, std::string>(
             "SELECT tables.name, columns.name FROM sqlite_master tables JOIN pragma_table_info(tables.name) columns"
             " WHERE tables.type = 'table' AND tables.name NOT IN ('wallet', 'item', 'look', 'lastVisit')"
             " AND columns.name IN ('account', 'friend', 'sender', 'receiver', 'inviter', 'invited', 'seller', 'buyer',"
             " 'host', 'home', 'away', 'opponent')"))
        known += Format("{0}SELECT coalesce({1}, 0) FROM {2}", known.empty() ? "" : " UNION ", column, table);
    return known;
}
}  // namespace

void LetIn(Session& player) {
    Store& store = player.store();
    // The neighbours' numbers begin at firstAccount, so the house is full once the number just
    // below it is taken.
    if (store.Value<int>("SELECT 1 FROM account WHERE id = ?", Neighbours::firstAccount - 1))
        throw Refusal{E_LOGIN_HOUSE_IS_FULL};
    if (!player.isSecure) return;
    constexpr int everybody = 0;
    if (Daily::Count(store, everybody, Daily::Thing::Newcomer) >= mostFromOutside) throw Refusal{E_LOGIN_COME_TOMORROW};
    Daily::Add(store, everybody, Daily::Thing::Newcomer);
}

void ForgetUnused(Store& store) {
    store.Transact([&] {
        for (auto [account] : store.Rows<int64_t>(
                 Format("DELETE FROM account WHERE isFriend AND exp = 0 AND id < ? AND id NOT IN ({0}) RETURNING id",
                        AllThatAreKnown(store)),
                 Neighbours::firstAccount)) {
            // These four tables are the ones left out of the search above. The two lists must stay
            // alike, or rows of a deleted account remain.
            store.Run("DELETE FROM wallet WHERE account = ?", account);
            store.Run("DELETE FROM item WHERE account = ?", account);
            store.Run("DELETE FROM look WHERE account = ?", account);
            store.Run("DELETE FROM lastVisit WHERE account = ?", account);
        }
        return true;
    });
}
}  // namespace Service::NewAccounts
