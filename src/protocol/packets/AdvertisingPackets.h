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
    PACKET(46000)
};
struct A_ADVERTISEMENT_LIST {
    std::vector<ADVERTISEMENT> offers;
    PACKET(46001, offers)
};

// The player has watched one to its end.
struct R_ADVERTISEMENT_REWARD {
    int32_t contentsID = 0;
    PACKET(46002, contentsID)
};
struct A_ADVERTISEMENT_REWARD {
    std::vector<ADVERTISEMENT> offers;
    PACKET(46003, offers)
};

// How the reward arrives, each as an Outcome: more season games, something in the mail, new names for the scout.
struct E_ADVERTISEMENT_REWARD_TYPE_1 {
    int32_t unused1 = 0, unused2 = 0;
    uint8_t gameCount = 0, addGameCount = 0;
    PACKET(46005, unused1, unused2, gameCount, addGameCount)
};
struct E_ADVERTISEMENT_REWARD_TYPE_2 {
    int32_t unused = 0;
    PACKET(46006, unused)
};
struct E_ADVERTISEMENT_REWARD_TYPE_3 {
    int32_t unused = 0;
    PACKET(46007, unused)
};
}  // namespace Net
