#pragma once
#include "protocol/packets/LadderPackets.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/packets/SharedBlocks.h"

// A ladder's matches, from the opponent that was found to what they pay.
namespace Net {
struct VERSUS_SEASON_RECORDS {
    struct Side {
        std::vector<MATCH_SEASON_RECORD> batters, pitchers;
        WIRE(batters, pitchers)
    };
    BothSides<Side> sides;
    WIRE(sides)
};

// A club and where it stands. Each packet tells it in an order of its own.
struct VERSUS_TEAM {
    int32_t userID = 0;
    std::string teamName;
    int32_t teamTID = 0;
    MATCH_WEAR wear;  // without a uniform, the team's own
    int32_t emblemTID = 0;
    uint8_t countryCode = 0, starter = 0;
    int32_t ladderRank = 0, winPoint = 0;
};

// Highlight: the game plays it by itself.
struct R_VERSUS_HIGHLIGHT_Q_JOIN {
    uint8_t retryCount = 0;
    int32_t skipItemUID = 0;
    bool isSkip = false;
    PACKET(26204, retryCount, skipItemUID, isSkip)
};
struct A_VERSUS_HIGHLIGHT_Q_JOIN {  // empty while nobody is found: S_VERSUS_HIGHLIGHT_MATCHING_FAIL
    struct Team : VERSUS_TEAM {
        WIRE(userID, teamName, teamTID, wear, emblemTID, countryCode, starter, ladderRank, winPoint)
    };

    uint8_t isAwayFirst = 0;  // how the two lists of recent games come
    int32_t stadiumTID = 0;
    std::array<int32_t, 2> unused{};
    uint8_t unused2 = 0;
    int32_t skipItemUID = 0, skipItemCount = 0;  // the one that was spent, and what is left of it
    bool isSkip = false;
    BothSides<Team> teams;
    MATCH_SIDES sides;
    std::array<std::vector<MATCH_RECENT_RECORD>, 2> recentGames;
    VERSUS_SEASON_RECORDS seasonRecords;
    PACKET(26205, isAwayFirst, stadiumTID, unused, unused2, skipItemUID, skipItemCount, isSkip, teams, sides,
           recentGames, seasonRecords)
};

using R_VERSUS_HIGHLIGHT_MATCH_CONTINUE = As<26208>;
struct A_VERSUS_HIGHLIGHT_MATCH_CONTINUE : KEPT_MATCH {
    int32_t stadiumTID = 0, weatherTID = 0, timeTID = 0;
    uint8_t unused = 0;
    bool isSkip = false;
    uint8_t userSide = 0;        // a FieldType
    VERSUS_TEAM user, opponent;  // who the user is, the game knows
    VERSUS_SEASON_RECORDS seasonRecords;
    PACKET(26209, stadiumTID, weatherTID, timeTID, unused, isSkip, userSide, user.starter, user.teamTID, user.emblemTID,
           user.wear, opponent.userID, opponent.teamName, opponent.teamTID, opponent.emblemTID, opponent.countryCode,
           opponent.starter, opponent.ladderRank, opponent.winPoint, opponent.wear, pitchCount, batterIndex,
           holdCondition, inningType, inning, count, sides, scores, changes, records, streaks, runners, decisions,
           pattern, situations, seasonRecords)
};

using R_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE = As<26210, INGAME_PLAYER_CHANGE>;
using A_VERSUS_HIGHLIGHT_INGAME_PLAYER_CHANGE = As<26211, INGAME_PLAYER_CHANGE>;
using N_VERSUS_HIGHLIGHT_INGAME_SKIPPED = As<26212, INGAME_SKIPPED>;
using N_VERSUS_HIGHLIGHT_INGAME_TURNEND = As<26213, INGAME_TURNEND>;
using N_VERSUS_HIGHLIGHT_INGAME_HOLDCONDITION = As<26214, INGAME_HOLDCONDITION>;

struct R_VERSUS_HIGHLIGHT_MATCH_END {
    enum Outcome : uint8_t { won, lost, drawn };

    std::array<uint8_t, 3> unused{0, 9, 0};
    uint8_t userSide = 0;
    int16_t awayScore = 0, homeScore = 0;
    uint8_t outcome = won;
    MATCH_DECISIONS decisions;
    std::vector<MATCH_SEASON_RECORD> batters, pitchers;  // the user's
    std::array<uint8_t, 2> unused2{};
    PACKET(26215, unused, userSide, awayScore, homeScore, outcome, decisions, batters, pitchers, unused2)
};

struct VERSUS_PLAYER_EXP {
    int32_t cardUID = 0, gained = 0;
    WIRE(cardUID, gained)
};

struct A_VERSUS_HIGHLIGHT_MATCH_END {
    std::vector<VERSUS_PLAYER_EXP> players;
    int64_t accountExp = 0;
    int32_t ladderRank = 0, winPoint = 0;
    int32_t masteryPercent = 0;
    std::vector<VERSUS_ITEM> items;
    std::vector<MATCH_REWARD> rewards;
    std::vector<GAMEMONEY> wallet;
    PACKET(26216, players, accountExp, ladderRank, winPoint, masteryPercent, items, rewards, wallet)
};

// Action: two people on a match server.
using R_VERSUS_ACTION_MATCH_CONTINUE = As<26108>;
struct A_VERSUS_ACTION_MATCH_CONTINUE {
    int32_t matchID = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(26109, matchID, host, port)
};

// What the match server says to clubs in place of its own announcement.
struct E_NETWORKMATCH_MATCH_ENTER_MYCLUB {
    struct Team : VERSUS_TEAM {
        int32_t unused = 0, pitchCount = 0;
        uint8_t unused2 = 0;
        WIRE(userID, teamName, unused, teamTID, wear, emblemTID, countryCode, starter, pitchCount, unused2, ladderRank,
             winPoint)
    };
    struct ChangeLog {
        std::array<int32_t, 3> unused{};
        WIRE(unused)
    };

    std::array<uint8_t, 2> unused{};
    uint8_t innings = 0;  // 0 is the tie-break
    uint8_t playType = 0, unused2 = 0;
    int32_t unused3 = 0, stadiumTID = 0, weatherTID = 0;
    uint8_t unused4 = 0;
    int32_t timeTID = 0;
    uint8_t unused5 = 0, inning = 0, unused6 = 0;
    uint8_t status = 0;  // a MatchStatus
    BothSides<Team> teams;
    BothSides<std::vector<MATCH_PLAYER>> players;
    BothSides<std::vector<ChangeLog>> changes;
    VERSUS_SEASON_RECORDS seasonRecords;
    BothSides<std::vector<MATCH_STAFF>> staff;
    BothSides<std::vector<MATCH_TEAMDECK>> decks;
    BothSides<std::vector<MATCH_RECENT_RECORD>> recentGames;
    MATCH_PLAYPATTERN pattern;
    std::vector<Numbered<MATCH_SITUATION>> situations;
    PACKET(E_NETWORKMATCH_MATCH_ENTER::id, unused, innings, playType, unused2, unused3, stadiumTID, weatherTID, unused4,
           timeTID, unused5, inning, unused6, status, teams, players, changes, seasonRecords, staff, decks, recentGames,
           pattern, situations)
};

struct E_NETWORKMATCH_MATCH_END_MYCLUB {
    int64_t accountExp = 0;
    int32_t ladderRank = 0, winPoint = 0;
    int32_t masteryPercent = 0;
    std::vector<MATCH_REWARD> rewards;
    std::vector<VERSUS_PLAYER_EXP> players;
    std::vector<GAMEMONEY> wallet;
    PACKET(26110, accountExp, ladderRank, winPoint, masteryPercent, rewards, players, wallet)
};

// A match that the service has closed, because it was left for too long.
using E_VERSUS_HIGHLIGHT_MATCH_FORFEITURE = As<26010>;
using E_VERSUS_ACTION_MATCH_FORFEITURE = As<26011>;
}  // namespace Net
