#pragma once
#include "protocol/packets/LadderPackets.h"

// The matches that place a club on a ladder. The game builds them itself; the service counts them.
namespace Net {
using R_VERSUS_PLACEMENT_MATCH_START = As<26400, VERSUS_TYPE>;

// The game reads this and needs none of it.
struct MATCH_GAME_INFO {
    struct Team {
        int32_t unused = 0;
        std::string unused2;
        std::array<int32_t, 6> unused3{};
        std::array<uint8_t, 2> unused4{};
        int64_t unused5 = 0;
        std::array<int32_t, 6> unused6{};
        std::vector<MATCH_RECENT_RECORD> recentGames;
        std::vector<MATCH_PLAYER> players;
        std::vector<MATCH_STAFF> staff;
        std::vector<MATCH_SEASON_RECORD> batters, pitchers;
        WIRE(unused, unused2, unused3, unused4, unused5, unused6, recentGames, players, staff, batters, pitchers)
    };

    std::array<int32_t, 3> unused{};
    uint8_t unused2 = 0;
    BothSides<Team> teams;
    WIRE(unused, unused2, teams)
};
struct A_VERSUS_PLACEMENT_MATCH_START {
    uint8_t unused = 0;
    MATCH_GAME_INFO match;
    PACKET(26401, unused, match)
};

using R_VERSUS_PLACEMENT_PLAYER_CHANGE = As<26402>;
using A_VERSUS_PLACEMENT_PLAYER_CHANGE = As<26403>;
using N_VERSUS_PLACEMENT_SKIPPED = As<26404>;
using N_VERSUS_PLACEMENT_TURNEND = As<26405>;
using N_VERSUS_PLACEMENT_HOLDCONDITION = As<26406>;

struct R_VERSUS_PLACEMENT_MATCH_END {
    uint8_t ladderType = 0;
    int32_t userSide = 0;  // a FieldType
    int32_t opTeamTID = 0;
    int16_t awayScore = 0, homeScore = 0;
    PACKET(26407, ladderType, userSide, opTeamTID, awayScore, homeScore)
};
struct A_VERSUS_PLACEMENT_MATCH_END {
    uint8_t ladderType = 0;
    std::vector<MATCH_REWARD> rewards;
    int64_t accountExp = 0;
    int32_t unused = 0;
    VERSUS_BRIEF::Placement match;
    std::array<int16_t, 3> unused2{};
    PACKET(26408, ladderType, rewards, accountExp, unused, match, unused2)
};

// After the last one.
struct E_VERSUS_PLACEMENT_RESULT {
    uint8_t ladderType = 0;
    int32_t point = 0, rank = 0;
    PACKET(26409, ladderType, point, rank)
};
}  // namespace Net
