#pragma once
#include "net/wire/Fields.h"

namespace Championship {
struct User {
    int32_t accountID = 0;
    uint8_t accountDivision = 0;
    std::string accountName;
    int32_t emblemTID = 0, skinTID = 0;
    int64_t accountExp = 0;
    WIRE(accountID, accountDivision, accountName, emblemTID, skinTID, accountExp)
};

struct RoomInfo {
    int32_t roomID = 0;
    uint8_t champType = 0, champState = 0;
    std::string roomName;
    int32_t roundNo = 0, memberCount = 0;
    uint8_t isSecret = 0;
    int32_t password = 0;  // only members are told
    User manager;          // who opened it
    int32_t inningTID = 0, entryTID = 0, costTID = 0, playerTypeTID = 0;
    int32_t remainSec = 0;  // of its state
    WIRE(roomID, champType, champState, roomName, roundNo, memberCount, isSecret, password, manager, inningTID,
         entryTID, costTID, playerTypeTID, remainSec)
};

struct Member {
    User user;
    uint8_t connectState = 0;
    int32_t loginSec = 0;
    DateTime joinDate;
    WIRE(user, connectState, loginSec)
};
}  // namespace Championship
