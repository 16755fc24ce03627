#pragma once
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/MasteryPackets.h"
#include "protocol/packets/MissionPackets.h"

// All that an account has. The service sends these five after each login.
namespace Net {
struct E_LOAD_GAMEINFO {
    struct Look {  // the flags in another order than in EMBLEM_INFO
        int32_t TID = 0;
        uint8_t isUsed = 0, isPeriod = 0;
        int16_t expireHour = 0;
        int32_t remainExpireSecond = 0;
        WIRE(TID, isUsed, isPeriod, expireHour, remainExpireSecond)
    };
    struct Vip {
        int32_t TID = 0, prevStep = 0, currStep = 0, remainSec = 0;
        WIRE(TID, prevStep, currStep, remainSec)
    };

    int32_t accountID = 0;
    std::string accountName;
    int32_t nameChangeCount = 0;
    int64_t accountExp = 0;
    int32_t emblemTID = 0, skinTID = 0;
    uint8_t dayOfWeek = 0;
    int32_t conditionSec = 0;  // until the day changes
    std::vector<int32_t> auctionInterests;
    std::vector<GAMENOTI> notifications;
    std::vector<Look> emblems, skins;
    std::vector<MASTERY_POINT> masteryPoints;
    std::vector<MASTERY_SKILL> masterySkills;
    std::vector<GAMEMONEY> wallet;
    Vip vip;
    PACKET(20101, accountID, accountName, nameChangeCount, accountExp, emblemTID, skinTID, dayOfWeek, conditionSec,
           auctionInterests, notifications, emblems, skins, masteryPoints, masterySkills, wallet, vip)
};

struct E_LOAD_ITEMINFO {
    struct Item {
        int32_t UID = 0, TID = 0, count = 0;
        uint8_t expireType = 0;
        int32_t expireTime = 0, effectTID = 0;
        WIRE(UID, TID, count, expireType, expireTime, effectTID)
    };

    LongList<Item> items;
    int32_t patchUID = 0, uniformUID = 0;
    PACKET(20102, items, patchUID, uniformUID)
};

struct E_LOAD_MISSION_GROW {
    std::vector<MISSION_GROW> missions;
    PACKET(20103, missions)
};

struct E_LOAD_MYCLUB {
    std::optional<MYCLUB_INFO> club;
    PACKET(20104, club)
};

struct E_LOAD_CHAMP_SERVER_INFO {
    int32_t roomID = 0, officialID = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(20105, roomID, officialID, host, port)
};
}  // namespace Net
