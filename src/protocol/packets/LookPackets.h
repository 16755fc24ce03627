#pragma once
#include "net/wire/Fields.h"

// What a player wears: an emblem beside his name, a skin on his lobby.
namespace Net {
struct R_ACCOUNT_EQUIP_EMBLEM {
    int32_t emblemTID = 0;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_EQUIP_EMBLEM, emblemTID)
};
struct A_ACCOUNT_EQUIP_EMBLEM {
    int32_t TID = 0;
    uint8_t isOnTimer = 0;
    int16_t expireHour = 0;
    int32_t remainSecond = 0;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_EQUIP_EMBLEM, TID, isOnTimer, expireHour, remainSecond)
};

struct R_ACCOUNT_EQUIP_SKIN {
    int32_t uiSKinTID = 0;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_EQUIP_SKIN, uiSKinTID)
};
struct A_ACCOUNT_EQUIP_SKIN {
    int32_t TID = 0;
    uint8_t isOnTimer = 0;
    int16_t expireHour = 0;
    int32_t remainSecond = 0;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_EQUIP_SKIN, TID, isOnTimer, expireHour, remainSecond)
};
}  // namespace Net
