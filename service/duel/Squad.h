#pragma once
#include "protocol/packets/KeptMatchPackets.h"

// A match between two people, as its server knows it.
namespace Service::Duel {
using Net::BothSides;
enum Side : uint8_t { away, home };  // a FieldType

inline constexpr int battingOrder = 9;

inline Side Other(Side side) { return side == home ? away : home; }

// Who plays on one side, as the room has described him to both games.
struct Squad {
    int account = 0;
    std::vector<Net::MATCH_PLAYER> players;  // the lineup; their places say who begins
    int starter = 0;                         // the pitcher's slot
    int pitchCount = 0;                      // of his, as short matches begin late
    bool isNeighbours = false;               // he has no game of his own, and may give up
};

struct Rules {
    int firstInning = 1;
    int lastInning = 12;           // drawn after it
    bool isTieBreaking = false;    // every half begins with runners
    bool waitsForPlayers = false;  // it rests while nobody is there, however long that is
};
}  // namespace Service::Duel
