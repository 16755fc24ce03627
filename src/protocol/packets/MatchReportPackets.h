#pragma once
#include "net/wire/Fields.h"

// What the reports of all modes tell of a match, and what their answers pay for it.
namespace Net {
struct MATCH_RECORD {
    int32_t cardTID = 0;
    std::array<int16_t, 18> values{};  // of a BatterRecord or PitcherRecord
    WIRE(cardTID, values)
};

struct MATCH_PLAYPATTERN {
    struct Zone {
        struct Location {
            int16_t total = 0, count = 0;
            WIRE(total, count)
        };

        uint8_t isPitcher = 0, isLeft = 0;
        std::array<Location, 9> locations{};
        WIRE(isPitcher, isLeft, locations)
    };
    struct Path {
        uint8_t index = 0;  // at bat; off his pitches
        std::array<int16_t, 3> directions{};
        WIRE(index, directions)
    };

    std::vector<Zone> zones;
    std::vector<Path> paths;
    WIRE(zones, paths)
};

struct MATCH_REWARD {
    static constexpr uint8_t expForResult = 1, pointsForResult = 2, pointsForStreak = 3, goldForResult = 4,
                             goldForMastery = 6, goldInHotTime = 7, pointsForTryout = 8;

    uint8_t type = 0;  // Match::GameReward::Type
    int32_t value = 0;
    WIRE(type, value)
};
}  // namespace Net
