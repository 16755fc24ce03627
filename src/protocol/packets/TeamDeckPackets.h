#pragma once
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/SharedBlocks.h"

namespace Net {
struct R_MYCLUB_TEAMDECK_INFO {
    PACKET(PROTOCOL_TYPE::R_MYCLUB_TEAMDECK_INFO)
};
struct A_MYCLUB_TEAMDECK_INFO {
    std::vector<A_TEAM_DECK> slots;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_TEAMDECK_INFO, slots)
};

struct R_MYCLUB_TEAMDECK_EQUIP {
    int32_t slotNumber = 0, teamDeckTID = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_TEAMDECK_EQUIP, slotNumber, teamDeckTID)
};
struct A_MYCLUB_TEAMDECK_EQUIP {
    A_TEAM_DECK slot;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_TEAMDECK_EQUIP, slot)
};

struct R_MYCLUB_TEAMDECK_UNEQUIP {
    int32_t slotNumber = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_TEAMDECK_UNEQUIP, slotNumber)
};
struct A_MYCLUB_TEAMDECK_UNEQUIP {
    A_TEAM_DECK slot;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_TEAMDECK_UNEQUIP, slot)
};

struct R_MYCLUB_TEAMDECK_SLOT_EXTEND {
    int32_t slotNumber = 0;
    PACKET(PROTOCOL_TYPE::R_MYCLUB_TEAMDECK_SLOT_EXTEND, slotNumber)
};
struct A_MYCLUB_TEAMDECK_SLOT_EXTEND {
    A_TEAM_DECK slot;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_TEAMDECK_SLOT_EXTEND, slot, spent, wallet)
};

// The lineup no longer fulfils the decks of these slots.
struct E_MYCLUB_TEAMDECK_FORCE_UNEQUIP {
    std::vector<int32_t> slotNumbers;
    PACKET(PROTOCOL_TYPE::E_MYCLUB_TEAMDECK_FORCE_UNEQUIP, slotNumbers)
};
}  // namespace Net
