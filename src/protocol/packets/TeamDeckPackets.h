#pragma once
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/SharedBlocks.h"

namespace Net {
struct R_MYCLUB_TEAMDECK_INFO {
    PACKET(23600)
};
struct A_MYCLUB_TEAMDECK_INFO {
    std::vector<A_TEAM_DECK> slots;
    PACKET(23601, slots)
};

struct R_MYCLUB_TEAMDECK_EQUIP {
    int32_t slotNumber = 0, teamDeckTID = 0;
    PACKET(23602, slotNumber, teamDeckTID)
};
struct A_MYCLUB_TEAMDECK_EQUIP {
    A_TEAM_DECK slot;
    PACKET(23603, slot)
};

struct R_MYCLUB_TEAMDECK_UNEQUIP {
    int32_t slotNumber = 0;
    PACKET(23604, slotNumber)
};
struct A_MYCLUB_TEAMDECK_UNEQUIP {
    A_TEAM_DECK slot;
    PACKET(23605, slot)
};

struct R_MYCLUB_TEAMDECK_SLOT_EXTEND {
    int32_t slotNumber = 0;
    PACKET(23606, slotNumber)
};
struct A_MYCLUB_TEAMDECK_SLOT_EXTEND {
    A_TEAM_DECK slot;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(23607, slot, spent, wallet)
};

// The lineup no longer fulfils the decks of these slots.
struct E_MYCLUB_TEAMDECK_FORCE_UNEQUIP {
    std::vector<int32_t> slotNumbers;
    PACKET(23608, slotNumbers)
};
}  // namespace Net
