/*
 * Writes the rows that a neighbour needs in the store: account, emblem and club. MoveIn does so
 * for the whole table unless the number of clubs shows that it is done, and FollowTable later
 * carries over changed names.
 */
#include "service/neighbours/Neighbours.h"

#include "service/account/Names.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Neighbours {
namespace {
// Can run again for somebody who is already there. The club comes last and MoveIn counts clubs, so
// whoever was left half settled is completed next time.
void Settle(Session& player, const NeighbourData& who) {
    auto& store = player.store();
    store.Run("INSERT OR IGNORE INTO account (id, login, token) VALUES (?1, 'neighbour ' || ?1, '')", who.accountID);
    // True only if the insert above made a new account; one that exists keeps its name.
    if (store.changed())
        store.Run("UPDATE account SET name = ? WHERE id = ?", Names::Free(player, who.name), who.accountID);
    store.Run("INSERT OR IGNORE INTO look (account, kind, tid, hours, isWorn) VALUES (?, 0, ?, 0, 1)", who.accountID,
              who.emblemTID);
    store.Run("INSERT OR REPLACE INTO club (account, team, cardMax) VALUES (?, ?, 0)", who.accountID,
              TeamOf(who.accountID));
}
}  // namespace

void MoveIn(Session& player) {
    auto neighbours = NeighbourTBL::GetDatas();
    const auto settled = player.store().Value<size_t>("SELECT count(*) FROM club WHERE account > ?", firstAccount);
    if (settled == neighbours.size()) return;
    for (auto& neighbour : neighbours) Settle(player, neighbour);
}

void FollowTable(Store& store) {
    for (auto& who : NeighbourTBL::GetDatas())
        store.Run("UPDATE OR IGNORE account SET name = ?1 WHERE id = ?2 AND name <> ?1", who.name, who.accountID);
}
}  // namespace Service::Neighbours
