/*
 * Reads and raises the experience in a player's account row. His level isn't stored but worked out
 * from the total at each call.
 */
#include "service/Experience.h"

#include "lobby/account/UserLevelTBL.h"

namespace Service::Experience {
int64_t Of(Session& player) {
    return *player.store().Value<int64_t>("SELECT exp FROM account WHERE id = ?", player.account);
}
int Level(Session& player) { return UserLevelTBL::GetLevel(Of(player)); }

int64_t Add(Session& player, int64_t gained) {
    player.store().Run("UPDATE account SET exp = exp + ? WHERE id = ?", gained, player.account);
    return Of(player);
}
}  // namespace Service::Experience
