#pragma once
#include "protocol/packets/SeasonMatchPackets.h"

// The all-star game of a season. While it runs it is reported, and taken up again, like a game of the club.
namespace Net {
struct R_SEASON_ALLSTAR_START {
    struct Star {
        int32_t cardTID = 0;
        uint8_t position = 0, slot = 0;
        WIRE(cardTID, position, slot)
    };

    uint8_t playType = 0, playStyle = 0;
    bool isSkip = false;
    BothSides<std::vector<Star>> stars;
    PACKET(25106, playType, playStyle, isSkip, stars)
};
struct A_SEASON_ALLSTAR_START {
    SEASON_MATCH_TERMS terms;
    MATCH_SIDES sides;
    PACKET(25107, terms, sides)
};

using R_SEASON_ALLSTAR_END = As<25108>;
struct A_SEASON_ALLSTAR_END {
    uint8_t allStarIndex = 0;
    PACKET(25109, allStarIndex)
};
}  // namespace Net
