#pragma once
#include "protocol/packets/InventoryPackets.h"

// Scouts bring free players, and three cards are traded for a new one.
namespace Net {
struct R_MYCLUB_SCOUT_INFO {
    PACKET(24001)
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
    PACKET(24002, remainSec, unused, slots)
};

struct R_MYCLUB_SCOUT_SLOTEXTEND {
    uint8_t slotNo = 0;
    PACKET(24003, slotNo)
};
struct A_MYCLUB_SCOUT_SLOTEXTEND {
    uint8_t slotNo = 0;
    int32_t cardTID = 0;
    uint8_t moneyType = 0;
    int64_t price = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(24004, slotNo, cardTID, moneyType, price, spent, wallet)
};

struct R_MYCLUB_SCOUT_RECRUIT {
    uint8_t slotNo = 0;
    PACKET(24005, slotNo)
};
struct A_MYCLUB_SCOUT_RECRUIT {
    uint8_t slotNo = 0;
    NEW_CARD card;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(24006, slotNo, card, spent, wallet)
};

struct R_MYCLUB_COMBINATE_INFO {
    PACKET(24100)
};
struct A_MYCLUB_COMBINATE_INFO {
    bool isWaiting = false;  // a new card, until he takes it
    uint8_t isSpecial = 0, retryCount = 0;
    int32_t cardTID = 0;
    PACKET(24101, isWaiting, isSpecial, retryCount, cardTID)
};

struct R_MYCLUB_COMBINATE {
    std::vector<int32_t> cardUIDs;
    uint8_t optionTID = 0;  // MyClubCombinationOptionTBL; 0 for none
    PACKET(24102, cardUIDs, optionTID)
};
struct A_MYCLUB_COMBINATE {
    std::vector<int32_t> cardUIDs;
    uint8_t unused = 0, isSpecial = 0;
    int32_t cardTID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(24103, cardUIDs, unused, isSpecial, cardTID, spent, wallet)
};

struct R_MYCLUB_COMBINATE_RETRY {
    PACKET(24104)
};
struct A_MYCLUB_COMBINATE_RETRY {
    int32_t cardTID = 0;
    uint8_t retryCount = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(24105, cardTID, retryCount, spent, wallet)
};

struct R_MYCLUB_COMBINATE_RECRUIT {
    PACKET(24106)
};
struct A_MYCLUB_COMBINATE_RECRUIT {
    NEW_CARD card;
    PACKET(24107, card)
};
}  // namespace Net
