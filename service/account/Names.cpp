/*
 * Looks up names, finds free ones, and replaces a name that holds a forbidden word, telling the
 * player his new one.
 */
#include "service/account/Names.h"

#include "foundation/tables/CommonSlangTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "service/server/Handler.h"

namespace Service::Names {
std::string Of(Store& store, int64_t account) {
    return store.Value<std::string>("SELECT name FROM account WHERE id = ?", account).value_or("");
}

// Adds zeros until nobody has the name: "Player7", then "Player70", then "Player700". It keeps
// nothing for the caller, who has to write the name himself.
std::string Free(Session& player, std::string name) {
    while (player.store().Value<int>("SELECT 1 FROM account WHERE name = ?", name)) name += '0';
    return name;
}

std::string Plain(Session& player) { return Free(player, "Player" + std::to_string(player.account)); }

void ReplaceForbidden(Session& player) {
    if (!CommonSlangTBL::IsContain(Of(player.store(), player.account))) return;
    std::string plain = Plain(player);
    player.store().Run("UPDATE account SET name = ? WHERE id = ?", plain, player.account);
    player.Send(Net::E_MANAGE_FORCE_NICKNAME_CHANGE{plain});
}
}  // namespace Service::Names
