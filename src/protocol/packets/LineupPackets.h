#pragma once
#include "protocol/packets/As.h"
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/SharedBlocks.h"

// Founding and loading the club, and moving its cards between lineup, farm and inventory.
namespace Net {
using R_MYCLUB_INFO = As<20107>;
struct A_MYCLUB_INFO {
    MYCLUB_INFO club;
    PACKET(20108, club)
};

struct CLUB_CHOICE {
    uint8_t teamGroupTID = 0;
    WIRE(teamGroupTID)
};
using R_MYCLUB_CREATE = As<23001, CLUB_CHOICE>;
using A_MYCLUB_CREATE = As<23002, CLUB_CHOICE>;

struct LIST_SIZE {
    int16_t size = 0;  // as it is before
    WIRE(size)
};
struct LIST_EXTENDED {
    int16_t size = 0;
    std::vector<GAMEMONEY> spent, wallet;
    WIRE(size, spent, wallet)
};
using R_MYCLUB_FARM_EXTEND = As<23304, LIST_SIZE>;
using A_MYCLUB_FARM_EXTEND = As<23305, LIST_EXTENDED>;
using R_MYCLUB_INVENTORY_EXTEND = As<23306, LIST_SIZE>;
using A_MYCLUB_INVENTORY_EXTEND = As<23307, LIST_EXTENDED>;

struct FARM_MOVE {
    std::vector<int32_t> cardUIDs;
    WIRE(cardUIDs)
};
using R_MYCLUB_FARM_REGIST = As<23300, FARM_MOVE>;
using A_MYCLUB_FARM_REGIST = As<23301, FARM_MOVE>;
using R_MYCLUB_FARM_REGIST_CANCEL = As<23302, FARM_MOVE>;
using A_MYCLUB_FARM_REGIST_CANCEL = As<23303, FARM_MOVE>;

struct LINEUP_PLACE {  // in another order than in MYCLUB_INFO
    int32_t cardUID = 0;
    uint8_t slotIndex = 0, position = 0;
    WIRE(cardUID, slotIndex, position)
};

struct LINEUP_PAIR {
    int32_t firstUID = 0, secondUID = 0;
    WIRE(firstUID, secondUID)
};
struct LINEUP_SWAPPED {
    LINEUP_PLACE first, second;
    bool isUnequip = false;  // the change took a deck off
    WIRE(first, second, isUnequip)
};
using R_MYCLUB_LINEUP_SWAP = As<23202, LINEUP_PAIR>;
using A_MYCLUB_LINEUP_SWAP = As<23203, LINEUP_SWAPPED>;
using R_MYCLUB_POSITION_SWAP = As<23208, LINEUP_PAIR>;
using A_MYCLUB_POSITION_SWAP = As<23209, LINEUP_SWAPPED>;

struct LINEUP_REGIST {
    int32_t incomingUID = 0, lineupUID = 0;
    WIRE(incomingUID, lineupUID)
};
struct LINEUP_REGISTERED {
    LINEUP_PLACE incoming;
    int32_t outgoingUID = 0;
    bool isUnequip = false;
    WIRE(incoming, outgoingUID, isUnequip)
};
using R_MYCLUB_LINEUP_REGIST_FROM_INVEN = As<23204, LINEUP_REGIST>;
using A_MYCLUB_LINEUP_REGIST_FROM_INVEN = As<23205, LINEUP_REGISTERED>;
using R_MYCLUB_LINEUP_REGIST_FROM_FARM = As<23206, LINEUP_REGIST>;
using A_MYCLUB_LINEUP_REGIST_FROM_FARM = As<23207, LINEUP_REGISTERED>;

struct R_MYCLUB_LINEUP_AUTOSETTING {
    std::vector<LINEUP_PLACE> lineup;
    std::vector<int32_t> farm;
    PACKET(23200, lineup, farm)
};
struct A_MYCLUB_LINEUP_AUTOSETTING {
    std::vector<LINEUP_PLACE> lineup;
    std::vector<int32_t> farm;
    bool isUnequip = false;
    PACKET(23201, lineup, farm, isUnequip)
};
}  // namespace Net
