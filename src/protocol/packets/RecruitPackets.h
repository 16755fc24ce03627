#pragma once
#include "protocol/packets/InventoryPackets.h"

// Scouts bring free players, and three cards are traded for a new one.
namespace Net {
struct R_MYCLUB_SCOUT_INFO {
    PACKET(PROTOCOL_TYPE::R_MYCLUB_SCOUT_INFO)
};
struct A_MYCLUB_SCOUT_INFO {
    struct Slot {
        uint8_t slotNo = 0;
        int32_t cardTID = 0;
        uint8_t isBuyToday = 0, moneyType = 0;
        int64_t price = 0;
        WIRE(slotNo, cardTID, isBuyToday, moneyType, price)
    };

    int32_t remainSec = 0;  // until others are offered
    uint8_t unused = 0;
    std::vector<Slot> slots;  // the open ones
    PACKET(PROTOCOL_TYPE::A_MYCLUB_SCOUT_INFO, remainSec, unused, slots)
};

struct R_MYCLUB_SCOUT_SLOTEXTEND {
    uint8_t slotNo = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_SCOUT_SLOTEXTEND, slotNo)
};
struct A_MYCLUB_SCOUT_SLOTEXTEND {
    uint8_t slotNo = 0;
    int32_t cardTID = 0;
    uint8_t moneyType = 0;
    int64_t price = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_SCOUT_SLOTEXTEND, slotNo, cardTID, moneyType, price, spent, wallet)
};

struct R_MYCLUB_SCOUT_RECRUIT {
    uint8_t slotNo = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_SCOUT_RECRUIT, slotNo)
};
struct A_MYCLUB_SCOUT_RECRUIT {
    uint8_t slotNo = 0;
    NEW_CARD card;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_SCOUT_RECRUIT, slotNo, card, spent, wallet)
};

struct R_MYCLUB_COMBINATE_INFO {
    PACKET(PROTOCOL_TYPE::R_MYCLUB_COMBINATE_INFO)
};
struct A_MYCLUB_COMBINATE_INFO {
    bool isWaiting = false;  // a new card, until he takes it
    uint8_t isSpecial = 0, retryCount = 0;
    int32_t cardTID = 0;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_COMBINATE_INFO, isWaiting, isSpecial, retryCount, cardTID)
};

struct R_MYCLUB_COMBINATE {
    std::vector<int32_t> cardUIDs;
    uint8_t optionTID = 0;  // MyClubCombinationOptionTBL; 0 for none
    PACKET(PROTOCOL_TYPE::R_MYCLUB_COMBINATE, cardUIDs, optionTID)
};
struct A_MYCLUB_COMBINATE {
    std::vector<int32_t> cardUIDs;
    uint8_t unused = 0, isSpecial = 0;
    int32_t cardTID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_COMBINATE, cardUIDs, unused, isSpecial, cardTID, spent, wallet)
};

struct R_MYCLUB_COMBINATE_RETRY {
    PACKET(PROTOCOL_TYPE::R_MYCLUB_COMBINATE_RETRY)
};
struct A_MYCLUB_COMBINATE_RETRY {
    int32_t cardTID = 0;
    uint8_t retryCount = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_COMBINATE_RETRY, cardTID, retryCount, spent, wallet)
};

struct R_MYCLUB_COMBINATE_RECRUIT {
    PACKET(PROTOCOL_TYPE::R_MYCLUB_COMBINATE_RECRUIT)
};
struct A_MYCLUB_COMBINATE_RECRUIT {
    NEW_CARD card;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_COMBINATE_RECRUIT, card)
};
}  // namespace Net
