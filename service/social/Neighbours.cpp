#include "service/social/Neighbours.h"

#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Friends.h"
#include "service/social/NeighbourTBL.h"

namespace Service::Neighbours {
namespace {
constexpr int secondsToThink = 30;
constexpr size_t curious = 2;  // so many ask a new player by themselves

void MoveIn(Session& player) {
    for (auto& neighbour : NeighbourTBL::GetDatas()) {
        player.store().Run(
            "INSERT OR IGNORE INTO account (id, login, token, name, exp) VALUES (?1, 'neighbour ' || ?1, '', ?, ?)",
            neighbour.accountID, neighbour.name, neighbour.exp);
        player.store().Run("INSERT OR IGNORE INTO look (account, kind, tid, hours, isWorn) VALUES (?, 0, ?, 0, 1)",
                           neighbour.accountID, neighbour.emblemTID);
    }
}

// The first time a player looks for friends.
void SayHello(Session& player) {
    player.store().Run("INSERT OR IGNORE INTO greeted (account) VALUES (?)", player.account);
    if (!player.store().changed()) return;
    MoveIn(player);
    for (auto& neighbour : NeighbourTBL::GetDatas().first(curious))
        Friends::Ask(player, neighbour.accountID, player.account);
}

const Schema greeted("greeted", {"CREATE TABLE IF NOT EXISTS greeted (account INTEGER PRIMARY KEY)"});
}  // namespace

void CatchUp(Session& player) {
    SayHello(player);
    for (auto& [neighbour] : player.store().Rows<int>(
             "SELECT receiver FROM friendRequest WHERE sender = ? AND receiver > ? AND sent <= unixepoch() - ?",
             player.account, firstAccount, secondsToThink))
        Friends::Join(player, neighbour, player.account);
    // Each gives something every day.
    player.store().Run(
        "UPDATE friendship SET gifts = gifts + 1, giftDay = ?1"
        " WHERE friend = ?2 AND account > ?3 AND giftDay < ?1 AND gifts < ?4",
        Day::Today(), player.account, firstAccount, Friends::mostGifts());
}
}  // namespace Service::Neighbours
