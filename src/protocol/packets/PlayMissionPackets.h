#pragma once
#include "protocol/packets/As.h"

// Goals for a club's next match. The game chooses them; only the service's own count pays.
namespace Mission::Play {
struct PKT_NotifyParam {
    int32_t missionTID = 0, cardUID = 0, currentValue = 0;
    WIRE(cardUID, missionTID, currentValue)
};

struct PKT_ListAnswerParam {
    struct Item {
        int32_t cardUID = 0, tID = 0, value = 0;
        WIRE(cardUID, tID, value)
    };
    uint8_t gameType = 0;
    std::vector<Item> items;
    WIRE(gameType, items)
};
}  // namespace Mission::Play

namespace Net {
struct PLAY_MISSIONS {
    uint8_t gameType = 0;
    std::vector<Mission::Play::PKT_NotifyParam> missions;
    WIRE(gameType, missions)
};
using N_MISSION_INGAME_LIST = As<29401, PLAY_MISSIONS>;
using R_MISSION_INGAME_UPDATE = As<29402, PLAY_MISSIONS>;
using A_MISSION_INGAME_UPDATE = As<29403, Mission::Play::PKT_ListAnswerParam>;
using N_MISSION_INGAME_REWARD = As<29404, PLAY_MISSIONS>;

struct R_MISSION_INGAME_LIST {
    uint8_t gameType = 0;
    PACKET(29405, gameType)
};
using A_MISSION_INGAME_LIST = As<29406, Mission::Play::PKT_ListAnswerParam>;

// Goals that a match set by itself, and that were reached.
struct N_MISSION_OUTBREAK_REWARD {
    std::vector<int32_t> missions;
    PACKET(29400, missions)
};
}  // namespace Net
