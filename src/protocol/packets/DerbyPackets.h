#pragma once
#include "protocol/packets/As.h"

// The home run derby of a season. The service chooses the entrants when it is first asked for it, and keeps each duel
// once it is decided: one without home runs is still to be played.
namespace Net {
struct DERBY_ENTRANT {
    int32_t teamTID = 0, cardUID = 0, cardTID = 0;
    int32_t homeRuns = 0;  // of his season
    WIRE(teamTID, cardUID, cardTID, homeRuns)
};
struct DERBY_DUEL {
    uint8_t awayHomeRuns = 0, homeHomeRuns = 0;
    float awayLongest = 0, homeLongest = 0;
    WIRE(awayHomeRuns, homeHomeRuns, awayLongest, homeLongest)
};
struct SEASON_HRDERBY {
    int32_t seed = 0;                     // of all its chance
    std::vector<DERBY_ENTRANT> entrants;  // the best first
    std::vector<DERBY_DUEL> duels;        // of all rounds that have begun, as the bracket has them
    WIRE(seed, entrants, duels)
};

using R_SEASON_HRDERBY_INFO = As<25120>;
using A_SEASON_HRDERBY_INFO = As<25121, SEASON_HRDERBY>;

struct R_SEASON_HRDERBY_RESULT {
    uint8_t round = 0;
    std::vector<DERBY_DUEL> duels;
    PACKET(25122, round, duels)
};
using A_SEASON_HRDERBY_RESULT = As<25123, SEASON_HRDERBY>;
}  // namespace Net
