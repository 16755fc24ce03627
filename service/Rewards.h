#pragma once
#include "protocol/packets/SharedBlocks.h"
#include "service/Session.h"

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
};
}  // namespace Service
