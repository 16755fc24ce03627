#pragma once
#include "protocol/packets/As.h"
#include "protocol/packets/LadderPlayPackets.h"

// The room on the match server where two players agree on teams and rules. Who opened it plays at home and alone
// decides the rules. Teams are rows of QuickMatchTeamTBL here.
namespace Net {
struct ROOM_LINEUP {
    struct Card {
        int32_t cardUID = 0;
        uint8_t position = 0, slotIndex = 0;
        WIRE(cardUID, position, slotIndex)
    };

    std::vector<Card> cards;
    WIRE(cards)
};

// The room wants to know with whom he plays.
struct E_NETWORKMATCH_LOAD_USERLINEUP_DATA {
    int32_t unused = 0;
    PACKET(10003, unused)
};
struct R_NETWORKMATCH_LOAD_USERLINEUP_DATA {
    int32_t quickTeamTID = 0, uniformTID = 0;
    uint8_t pitcherOrder = 0, unused = 0;
    ROOM_LINEUP lineup;
    PACKET(10004, quickTeamTID, uniformTID, pitcherOrder, unused, lineup)
};
using A_NETWORKMATCH_LOAD_USERLINEUP_DATA = As<10005>;

// Both teams and the rules: what each game builds its match from.
struct E_NETWORKMATCH_MATCH_ENTER {
    struct Team {
        int32_t accountID = 0;
        std::string accountName;
        int32_t quickTeamTID = 0, teamTID = 0, uniformTID = 0, uniformEffect = 0, patchTID = 0, patchEffect = 0,
                emblemTID = 0;
        uint8_t unused = 0, starter = 0;
        int32_t pitchCount = 0;
        uint8_t unused2 = 0;
        std::array<int32_t, 2> unused3{};
        WIRE(accountID, accountName, quickTeamTID, teamTID, uniformTID, uniformEffect, patchTID, patchEffect, emblemTID,
             unused, starter, pitchCount, unused2, unused3)
    };

    std::array<uint8_t, 2> unused{};
    uint8_t innings = 0;  // 0 is the tie-break
    std::array<uint8_t, 2> unused2{};
    int32_t creator = 0, stadiumTID = 0, weatherSetting = 0;
    uint8_t unused3 = 0;
    int32_t timeSetting = 0;
    std::array<uint8_t, 4> unused4{};
    BothSides<Team> teams;
    BothSides<std::vector<MATCH_PLAYER>> players;
    BothSides<std::vector<Numbered<MATCH_CHANGE>>> changes;
    std::array<std::vector<MATCH_PLAYER_RECORD>, 4> records;
    BothSides<std::vector<MATCH_STAFF>> staff;
    BothSides<std::vector<MATCH_TEAMDECK>> decks;
    BothSides<std::vector<MATCH_RECENT_RECORD>> recentGames;
    MATCH_PLAYPATTERN pattern;
    std::vector<Numbered<MATCH_SITUATION>> situations;
    PACKET(10006, unused, innings, unused2, creator, stadiumTID, weatherSetting, unused3, timeSetting, unused4, teams,
           players, changes, records, staff, decks, recentGames, pattern, situations)
};

struct R_MATCHROOM_GAME_CHANGE {
    uint8_t innings = 0;
    int32_t stadiumTID = 0, weatherOptionTID = 0, timeOptionTID = 0;
    PACKET(10007, innings, stadiumTID, weatherOptionTID, timeOptionTID)
};
using A_MATCHROOM_GAME_CHANGE = As<10008>;
struct E_MATCHROOM_GAME_CHANGE {
    uint8_t innings = 0;
    int32_t stadiumTID = 0, weatherOptionTID = 0, timeOptionTID = 0;
    int32_t pitchCount = 0;                        // of both starters, since a short match begins late
    BothSides<std::vector<MATCH_PLAYER>> players;  // as tired as that makes them
    PACKET(10009, innings, stadiumTID, weatherOptionTID, timeOptionTID, pitchCount, players)
};

struct R_MATCHROOM_USER_CHANGE {
    int32_t quickTeamTID = 0, uniformUID = 0;
    uint8_t unused = 0, starter = 0;
    ROOM_LINEUP lineup;
    PACKET(10010, quickTeamTID, uniformUID, unused, starter, lineup)
};
using A_MATCHROOM_USER_CHANGE = As<10011>;
struct E_MATCHROOM_USER_CHANGE {
    int32_t accountID = 0, quickTeamTID = 0, teamTID = 0;
    int32_t uniformItemTID = 0, uniformEffect = 0, patchItemTID = 0, patchEffect = 0;
    uint8_t unused = 0, starter = 0;
    std::vector<MATCH_PLAYER> players;
    std::vector<MATCH_STAFF> staff;
    std::vector<MATCH_TEAMDECK> decks;
    PACKET(10012, accountID, quickTeamTID, teamTID, uniformItemTID, uniformEffect, patchItemTID, patchEffect, unused,
           starter, players, staff, decks)
};

using R_MATCHROOM_HOME_AWAY_CHANGE = As<10013>;
using A_MATCHROOM_HOME_AWAY_CHANGE = As<10014>;
struct E_MATCHROOM_HOME_AWAY_CHANGE {
    std::array<int32_t, 2> unused{};
    PACKET(10015, unused)
};

struct R_MATCHROOM_READY {
    uint8_t isReady = 0;
    PACKET(10016, isReady)
};
using A_MATCHROOM_READY = As<10017>;
struct E_MATCHROOM_READY {
    int32_t accountID = 0;
    uint8_t isReady = 0;
    PACKET(10018, accountID, isReady)
};

using R_MATCHROOM_EXPEL = As<10019>;
using A_MATCHROOM_EXPEL = As<10020>;
using E_MATCHROOM_EXPEL = As<10021>;

using R_MATCHROOM_DESTROY = As<10022>;
using A_MATCHROOM_DESTROY = As<10023>;
struct E_MATCHROOM_DESTROY {
    int32_t unused = 0;
    PACKET(10024, unused)
};
}  // namespace Net
