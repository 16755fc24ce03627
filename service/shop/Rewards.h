#pragma once
#include "protocol/packets/SharedBlocks.h"
#include "service/account/Wallet.h"
#include "service/server/Session.h"

namespace Service {
// What a player got, in the blocks that answers carry.
struct Rewards {
    std::vector<Net::ITEM_INFO> items;
    std::vector<Net::ITEM_TEAM_EQUIPMENT> teamEquipment;
    std::vector<Net::EMBLEM_INFO> emblems;
    std::vector<Net::UISKIN_INFO> skins;
    std::vector<Net::GAMEMONEY> money;

    // Gives so many of an item, whatever it is: money goes into the wallet, an emblem to the emblems. What lasts a time
    // counts in hours. Refused for what he can't have.
    void Give(Session& player, int itemTID, int64_t count);

    // Hands it all to an answer, in as many of these blocks as it has, and the wallet as it is now.
    template <class Answer>
    void MoveTo(Session& player, Answer& answer) {
        answer.items = std::move(items);
        answer.emblems = std::move(emblems);
        answer.skins = std::move(skins);
        if constexpr (requires { answer.teamEquipment; }) answer.teamEquipment = std::move(teamEquipment);
        if constexpr (requires { answer.gained; }) answer.gained = std::move(money);
        answer.wallet = Wallet::All(player);
    }
};
}  // namespace Service
