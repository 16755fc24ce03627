#pragma once
#include "protocol/packets/Outcome.h"

// Videos that pay a reward.
namespace Net {
struct ADVERTISEMENT {
    int32_t gameIndex = 0, contentsTID = 0;
    uint8_t viewCount = 0;
    int32_t effectTID = 0, effectType = 0;
    DateTime lastUpdate;
    int32_t expireTime = 0;  // seconds until the next view
    WIRE(gameIndex, contentsTID, viewCount, effectTID, effectType, lastUpdate, expireTime)
};

struct R_ADVERTISEMENT_LIST {
    PACKET(PROTOCOL_TYPE::R_ADVERTISEMENT_LIST)
};
struct A_ADVERTISEMENT_LIST {
    std::vector<ADVERTISEMENT> offers;
    PACKET(PROTOCOL_TYPE::A_ADVERTISEMENT_LIST, offers)
};

// The player has watched one to its end.
struct R_ADVERTISEMENT_REWARD {
    int32_t contentsID = 0;
    PACKET(PROTOCOL_TYPE::R_ADVERTISEMENT_REWARD, contentsID)
};
struct A_ADVERTISEMENT_REWARD {
    std::vector<ADVERTISEMENT> offers;
    PACKET(PROTOCOL_TYPE::A_ADVERTISEMENT_REWARD, offers)
};

// How the reward arrives, each as an Outcome: more season games, something in the mail, new names for the scout.
struct E_ADVERTISEMENT_REWARD_TYPE_1 {
    int32_t unused1 = 0, unused2 = 0;
    uint8_t gameCount = 0, addGameCount = 0;
    PACKET(PROTOCOL_TYPE::E_ADVERTISEMENT_REWARD_TYPE_1, unused1, unused2, gameCount, addGameCount)
};
struct E_ADVERTISEMENT_REWARD_TYPE_2 {
    int32_t unused = 0;
    PACKET(PROTOCOL_TYPE::E_ADVERTISEMENT_REWARD_TYPE_2, unused)
};
struct E_ADVERTISEMENT_REWARD_TYPE_3 {
    int32_t unused = 0;
    PACKET(PROTOCOL_TYPE::E_ADVERTISEMENT_REWARD_TYPE_3, unused)
};
}  // namespace Net
