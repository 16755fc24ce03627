/*
 * Keeps friendships, and the requests that lead to them, in the store. A request is one row from
 * sender to receiver. A friendship is two rows, one for each side, so AreFriends looks only among
 * the player's own.
 */
#include "service/Friends.h"

#include "lobby/friends/FriendDefineTBL.h"
#include "service/Looks.h"
#include "service/Neighbours.h"
#include "service/Server.h"

namespace Service::Friends {
static const Schema friends(
    "CREATE TABLE IF NOT EXISTS friendship (account INTEGER, friend INTEGER, gifts INTEGER NOT NULL DEFAULT 0,"
    " giftDay INTEGER NOT NULL DEFAULT 0, isRewarded INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, friend))"
    " WITHOUT ROWID;"
    "CREATE TABLE IF NOT EXISTS friendRequest (sender INTEGER, receiver INTEGER, sent INTEGER NOT NULL,"
    " PRIMARY KEY (sender, receiver)) WITHOUT ROWID");

int mostGifts() { return FriendDefineTBL::GetData(FriendDefineData::FriendshipMax); }

void Ask(Session& player, int64_t sender, int64_t receiver) {
    // Asking again changes nothing: the first request stays, with its time.
    player.store().Run("INSERT OR IGNORE INTO friendRequest VALUES (?, ?, unixepoch())", sender, receiver);
}

void Join(Session& player, int64_t one, int64_t other) {
    // Requests both ways go, for each may have asked the other.
    player.store().Run(
        "DELETE FROM friendRequest WHERE (sender = ?1 AND receiver = ?2) OR (sender = ?2 AND receiver = ?1)", one,
        other);
    // A row that is there already keeps its gifts and its giftDay.
    player.store().Run("INSERT OR IGNORE INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", one, other);
}

bool AreFriends(Session& player, int64_t other) {
    return player.store()
        .Value<int>("SELECT 1 FROM friendship WHERE account = ? AND friend = ?", player.account, other)
        .has_value();
}

// Nobody keeps book of when he left: others were here some hours ago, always the same.
static int LogoutSeconds(int account) { return (account % 23 + 1) * 3600; }

// Throws when the account has no row. For account 7 who is offline, logoutSec is (7 % 23 + 1) *
// 3600 = 28800, eight hours.
Net::FRIEND_BASE Describe(Session& player, int account) {
    auto [name, exp] =
        player.store().Rows<std::string, int64_t>("SELECT name, exp FROM account WHERE id = ?", account).at(0);
    bool isOnline = player.server.Find(account);
    return {.accountID = account,
            .accountName = name,
            .emblemTID = Looks::Worn(player.store(), account, Looks::Kind::Emblem),
            .accountExp = exp,
            .loginState = isOnline,
            .logoutSec = isOnline ? 0 : LogoutSeconds(account)};
}
}  // namespace Service::Friends
