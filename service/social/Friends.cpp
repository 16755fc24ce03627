#include "service/social/Friends.h"

#include "facts/friends/FriendDefineTBL.h"
#include "foundation/tables/StringTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/base/Format.h"
#include "service/account/Experience.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/duel/Rooms.h"
#include "service/lobby/Badges.h"
#include "service/server/Day.h"
#include "service/server/Server.h"
#include "service/social/Presence.h"
#include "texts/Friends.h"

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
     "UPDATE account SET isFriend = 1 WHERE id IN (SELECT friend FROM friendship WHERE account = 1 AND friend <> 1)",
     // When they became friends, and whether the one who had asked knows it.
     "ALTER TABLE friendship ADD COLUMN since INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE friendship ADD COLUMN isTold INTEGER NOT NULL DEFAULT 1"});

int mostGifts() { return FriendDefineTBL::GetData(FriendDefineData::FriendshipMax); }

void Ask(Session& player, int64_t sender, int64_t receiver) {
    player.store().Run("INSERT OR REPLACE INTO friendRequest (sender, receiver, sent) VALUES (?, ?, unixepoch())",
                       sender, receiver);
}

// In a notice, once he is here.
static void TellWhoSaidYes(Session& asker) {
    std::vector<std::string> names;
    for (auto [account] :
         asker.store().Rows<int>("SELECT friend FROM friendship WHERE account = ? AND NOT isTold", asker.account))
        names.push_back(Names::Of(asker.store(), account));
    if (names.empty()) return;
    asker.store().Run("UPDATE friendship SET isTold = 1 WHERE account = ?", asker.account);
    const int others = int(names.size()) - 1;
    const int text = others ? Texts::haveBecomeFriends : Texts::hasBecomeFriend;
    asker.Send(Net::E_BROADCAST_NOTICE{Format(StringTBL::GetString(text), names.front(), others)});
}

void Join(Session& player, int64_t asker, int64_t other) {
    player.store().Run(
        "DELETE FROM friendRequest WHERE (sender = ?1 AND receiver = ?2) OR (sender = ?2 AND receiver = ?1)", asker,
        other);
    player.store().Run(
        "INSERT OR IGNORE INTO friendship (account, friend, since, isTold)"
        " VALUES (?1, ?2, unixepoch(), 0), (?2, ?1, unixepoch(), 1)",
        asker, other);
    auto* here = player.server.Find(asker);
    if (!here) return;
    TellWhoSaidYes(*here);
    TellList(*here);
}

bool AreFriends(Session& player, int64_t other) {
    return player.store()
        .Value<int>("SELECT 1 FROM friendship WHERE account = ? AND friend = ?", player.account, other)
        .has_value();
}

void Welcome(Session& player) {
    player.server.The<Presence>().NoteVisit(player.account);
    CatchUpWithNeighbours(player);
    Badge::Tell(player);  // the lobby's button says how many wait for him
    TellWhoSaidYes(player);
    HearNeighbours(player.server);
}

bool isHere(Server& server, int64_t account) { return server.The<Presence>().IsHere(account); }

static Net::FRIEND_BASE::LoginState StateOf(Server& server, int account) {
    if (!isHere(server, account)) return Net::FRIEND_BASE::Offline;
    return server.The<Duel::Rooms>().With(account) ? Net::FRIEND_BASE::Playing : Net::FRIEND_BASE::Online;
}

Net::FRIEND_BASE Describe(Session& player, int account) {
    const auto state = StateOf(player.server, account);
    return {.accountID = account,
            .accountName = Names::Of(player.store(), account),
            .emblemTID = Looks::Worn(player.store(), account, Looks::Kind::Emblem),
            .accountExp = Experience::Of(player, account),
            .loginState = state,
            .logoutSec = int(Day::UnixNow() - player.server.The<Presence>().LastSeen(account))};
}
}  // namespace Service::Friends
