#pragma once
#include "service/duel/Squad.h"

// Two sides whose cards tell who they are: 101 to 115 bat for the visitors and 121 to 131 pitch, the hosts begin at
// 201.
inline Service::Duel::Squad SquadOf(Service::Duel::Side side, int account = 0) {
    constexpr uint8_t none = Net::MATCH_PLACES::none;
    const int first = side == Service::Duel::home ? 201 : 101;
    Service::Duel::Squad squad{.account = account};
    for (uint8_t slot = 0; slot < 15; ++slot)
        squad.players.push_back({.cardUID = first + slot, .cardTID = first + slot, .places = {0, none, slot, slot}});
    for (uint8_t slot = 0; slot < 11; ++slot)
        squad.players.push_back(
            {.cardUID = first + 20 + slot, .cardTID = first + 20 + slot, .places = {10, slot, 0, none}});
    return squad;
}
