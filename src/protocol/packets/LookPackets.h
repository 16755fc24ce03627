#pragma once
#include "net/wire/Fields.h"

// What a player wears: an emblem beside his name, a skin on his lobby.
namespace Net {
struct R_ACCOUNT_EQUIP_EMBLEM {
    int32_t emblemTID = 0;
    PACKET(20403, emblemTID)
};
struct A_ACCOUNT_EQUIP_EMBLEM {
    int32_t TID = 0;
    uint8_t isOnTimer = 0;
    int16_t expireHour = 0;
    int32_t remainSecond = 0;
    PACKET(20404, TID, isOnTimer, expireHour, remainSecond)
};

struct R_ACCOUNT_EQUIP_SKIN {
    int32_t uiSKinTID = 0;
    PACKET(20501, uiSKinTID)
};
struct A_ACCOUNT_EQUIP_SKIN {
    int32_t TID = 0;
    uint8_t isOnTimer = 0;
    int16_t expireHour = 0;
    int32_t remainSecond = 0;
    PACKET(20502, TID, isOnTimer, expireHour, remainSecond)
};
}  // namespace Net
