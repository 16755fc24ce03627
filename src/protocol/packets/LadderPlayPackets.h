/*
 * Holds the records a ladder shows about past games, and the result that closes a match between
 * two people. The result names cards by design, so each entry has a meaning only within its side's
 * list.
 */
#pragma once
#include "protocol/packets/KeptMatchPackets.h"

// What a match server tells of a match between two people, in every mode that has one.
namespace Net {
struct A_USER_JOIN {
    PACKET(10002)
};

struct MATCH_SEASON_RECORD {
    int32_t cardUID = 0;
    std::array<int16_t, 18> values{};
    WIRE(cardUID, values)
};

struct MATCH_RECENT_RECORD {
    uint8_t isHome = 0;
    int32_t ownTeamTID = 0, otherTeamTID = 0;
    int16_t awayScore = 0, homeScore = 0;
    uint8_t state = 0;
    double date = 0;
    WIRE(isHome, ownTeamTID, otherTeamTID, awayScore, homeScore, state, date)
};

struct E_MATCH_GAME_RESULT {
    struct Player {
        int32_t cardTID = 0, exp = 0;
        MATCH_PLACES places;
        WIRE(cardTID, exp, places)
    };

    std::array<uint8_t, 4> unused{};
    uint8_t inningType = 0, inning = 0, unused2 = 0;
    LongList<MATCH_INNING_SCORE> scores;
    BothSides<std::vector<Player>> players;
    BothSides<std::vector<Numbered<MATCH_CHANGE>>> changes;
    MATCH_RECORDS records;
    MATCH_DECISIONS decisions;
    std::vector<Numbered<MATCH_SITUATION>> situations;
    // The home side, [1], goes before the away side here, each with its pitchers and then its
    // batters. Passing records whole would send both sides' pitchers first, away before home.
    PACKET(10075, unused, inningType, inning, unused2, scores, players, changes, records.pitchers[1],
           records.batters[1], records.pitchers[0], records.batters[0], decisions, situations)
};
}  // namespace Net
