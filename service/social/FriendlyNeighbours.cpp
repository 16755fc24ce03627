#include "facts/friends/FriendDefineTBL.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Friends.h"

namespace Service::Friends {
namespace {
constexpr int secondsToThink = 30;
constexpr size_t curious = 2;  // so many ask a new player by themselves

// The first time a player looks for friends.
void SayHello(Session& player) {
    player.store().Run("INSERT OR IGNORE INTO greeted (account) VALUES (?)", player.account);
    if (!player.store().changed()) return;
    for (auto& neighbour : NeighbourTBL::GetDatas().first(curious)) Ask(player, neighbour.accountID, player.account);
}

const Schema greeted("greeted", {"CREATE TABLE IF NOT EXISTS greeted (account INTEGER PRIMARY KEY)"});
}  // namespace

void CatchUpWithNeighbours(Session& player) {
    Neighbours::MoveIn(player);
    SayHello(player);
    // While he has no room for them, they wait.
    for (auto& [neighbour] : player.store().Rows<int>(
             "SELECT receiver FROM friendRequest WHERE sender = ?1 AND receiver > ?2 AND sent <= unixepoch() - ?3"
             " LIMIT max(0, ?4 - (SELECT count(*) FROM friendship WHERE account = ?1))",
             player.account, Neighbours::firstAccount, secondsToThink,
             FriendDefineTBL::GetData(FriendDefineData::ListMax)))
        Join(player, neighbour, player.account);
    // Each gives something every day.
    player.store().Run(
        "UPDATE friendship SET gifts = gifts + 1, giftDay = ?1"
        " WHERE friend = ?2 AND account > ?3 AND giftDay < ?1 AND gifts < ?4",
        Day::Today(), player.account, Neighbours::firstAccount, mostGifts());
}
}  // namespace Service::Friends
