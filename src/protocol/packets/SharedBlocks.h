#pragma once
#include "net/wire/Fields.h"

// What many packets hold a list of.
namespace Net {
// An amount of one currency (MoneyType), under a key of the server's own.
struct GAMEMONEY {
    int32_t moneyType = 0, subType = 0;
    int64_t value = 0;

    WIRE(moneyType, subType, value)
};

struct GAMENOTI {
    uint8_t type = 0;  // Notification::Type
    int32_t count = 0, startSec = 0, endSec = 0;

    WIRE(type, count, startSec, endSec)
};

struct EMBLEM_INFO {
    int32_t TID = 0;
    uint8_t isPeriod = 0, isUsed = 0;
    int16_t expireHour = 0;
    int32_t remainExpireSecond = 0;

    WIRE(TID, isPeriod, isUsed, expireHour, remainExpireSecond)
};
using UISKIN_INFO = EMBLEM_INFO;

struct ITEM_INFO {
    int32_t invenUID = 0, itemTID = 0, count = 0, expireTime = 0, effectTID = 0;

    WIRE(invenUID, itemTID, count, expireTime, effectTID)
};

struct ITEM_TEAM_EQUIPMENT {
    int32_t invenUID = 0, itemTID = 0, count = 0, effectTID = 0;

    WIRE(invenUID, itemTID, count, effectTID)
};
}  // namespace Net
