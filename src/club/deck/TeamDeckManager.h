#pragma once
#include <map>

#include "cards/Roster.h"
#include "protocol/packets/ClubPackets.h"

// The decks that the club has chosen, and the cards that they are tried against.
class TeamDeckManager {
public:
    void SetTargetPlayers(PlayerList cards) { targetPlayers = std::move(cards); }
    void PacketToData(const std::vector<Net::A_TEAM_DECK>& slots) {
        decks.clear();
        for (auto& slot : slots)
            if (slot.isOpen) decks[slot.slotNumber] = slot.deckTID;
    }

    PlayerList targetPlayers;
    std::map<int, int> decks;  // by open slot
};
