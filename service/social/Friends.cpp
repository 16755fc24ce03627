#include "service/social/Friends.h"

#include "facts/friends/FriendDefineTBL.h"
#include "service/account/Experience.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/duel/Rooms.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Server.h"

namespace Service::Friends {
static const Schema friends(
    "friends",
    {"CREATE TABLE IF NOT EXISTS friendship (account INTEGER, friend INTEGER, gifts INTEGER NOT NULL DEFAULT 0,"
     " giftDay INTEGER NOT NULL DEFAULT 0, isRewarded INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, friend))"
     " WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS friendRequest (sender INTEGER, receiver INTEGER, sent INTEGER NOT NULL,"
     " PRIMARY KEY (sender, receiver)) WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS lastVisit (account INTEGER PRIMARY KEY, at INTEGER NOT NULL)",
     // Until a login tells: the host came first, and who is his friend plays on another machine.
     "UPDATE account SET isFriend = 1 WHERE id IN (SELECT friend FROM friendship WHERE account = 1 AND friend <> 1)"});

int mostGifts() { return FriendDefineTBL::GetData(FriendDefineData::FriendshipMax); }

void Ask(Session& player, int64_t sender, int64_t receiver) {
    player.store().Run("INSERT OR REPLACE INTO friendRequest (sender, receiver, sent) VALUES (?, ?, unixepoch())",
                       sender, receiver);
}

void Join(Session& player, int64_t one, int64_t other) {
    player.store().Run(
        "DELETE FROM friendRequest WHERE (sender = ?1 AND receiver = ?2) OR (sender = ?2 AND receiver = ?1)", one,
        other);
    player.store().Run("INSERT OR IGNORE INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", one, other);
}

bool AreFriends(Session& player, int64_t other) {
    return player.store()
        .Value<int>("SELECT 1 FROM friendship WHERE account = ? AND friend = ?", player.account, other)
        .has_value();
}

void NoteVisit(Session& player) {
    player.store().Run("INSERT OR REPLACE INTO lastVisit (account, at) VALUES (?, unixepoch())", player.account);
}

bool isHere(Server& server, int64_t account) {
    return Neighbours::isOne(account) ? Neighbours::IsOnline(int(account), Day::UnixNow())
                                      : server.Find(account) != nullptr;
}

static Net::FRIEND_BASE::LoginState StateOf(Server& server, int account) {
    if (!isHere(server, account)) return Net::FRIEND_BASE::Offline;
    return server.The<Duel::Rooms>().With(account) ? Net::FRIEND_BASE::Playing : Net::FRIEND_BASE::Online;
}

static int LogoutSeconds(Session& player, int account) {
    const int64_t now = Day::UnixNow();
    if (Neighbours::isOne(account)) return int(now - Neighbours::LastSeen(account, now));
    return player.store().Value<int>("SELECT unixepoch() - at FROM lastVisit WHERE account = ?", account).value_or(0);
}

Net::FRIEND_BASE Describe(Session& player, int account) {
    const auto state = StateOf(player.server, account);
    return {.accountID = account,
            .accountName = Names::Of(player.store(), account),
            .emblemTID = Looks::Worn(player.store(), account, Looks::Kind::Emblem),
            .accountExp = Experience::Of(player, account),
            .loginState = state,
            .logoutSec = state == Net::FRIEND_BASE::Offline ? LogoutSeconds(player, account) : 0};
}
}  // namespace Service::Friends
