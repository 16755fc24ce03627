#pragma once
#include "protocol/packets/MatchReportPackets.h"
#include "protocol/packets/PlayCounters.h"
#include "protocol/packets/SharedBlocks.h"

// Teams are rows of QuickMatchTeamTBL here.
namespace Net {
struct N_QUICKMATCH_AI_MATCH_START {
    int32_t fieldType = 0;  // the player's side
    int32_t quickTeamTID = 0, opQuickTeamTID = 0;
    PACKET(21100, fieldType, quickTeamTID, opQuickTeamTID)
};

struct R_QUICKMATCH_AI_MATCH_END {
    uint8_t reserved = 0;
    uint8_t innings = 0;  // 0 is the tie-break
    uint8_t isHome = 0;
    int32_t quickTeamTID = 0, opQuickTeamTID = 0;
    int16_t homeScore = 0, awayScore = 0;
    uint8_t result = 0;  // 0 he won, 1 he lost, 2 a draw
    int32_t winPitcherTID = 0, losePitcherTID = 0, savePitcherTID = 0;
    std::vector<MATCH_RECORD> batters, pitchers;  // of his own team
    MATCH_PLAYPATTERN playPattern;
    PACKET(21101, reserved, innings, reserved, isHome, quickTeamTID, reserved, opQuickTeamTID, homeScore, awayScore,
           result, winPitcherTID, losePitcherTID, savePitcherTID, batters, pitchers, playPattern)
};
struct A_QUICKMATCH_AI_MATCH_END {
    int64_t accountExp = 0;
    std::vector<MATCH_REWARD> rewards;
    std::vector<GAMEMONEY> wallet;
    PACKET(21102, accountExp, rewards, wallet)
};

// He looks for anybody to play.
struct R_QUICKMATCH_RANDOM_Q_JOIN {
    struct Card {
        int32_t cardTID = 0;
        uint8_t position = 0, slotIndex = 0;
        WIRE(cardTID, position, slotIndex)
    };

    int32_t quickTeamTID = 0, playTypeSettingTID = 0, uniformTID = 0;
    uint8_t reserved = 0, pitcherOrder = 0;
    std::vector<Card> cards;
    PACKET(21200, quickTeamTID, playTypeSettingTID, uniformTID, reserved, pitcherOrder, cards)
};
struct A_QUICKMATCH_RANDOM_Q_JOIN {
    PACKET(21201)
};
struct R_QUICKMATCH_RANDOM_Q_CANCEL {
    PACKET(21202)
};
struct A_QUICKMATCH_RANDOM_Q_CANCEL {
    PACKET(21203)
};
// The search is over, and nobody was found.
struct E_QUICKMATCH_RANDOM_Q_CANCEL {
    PACKET(21204)
};
struct E_NETWORKMATCH_MATCH_END_QUICKMATCH {
    std::vector<MATCH_REWARD> rewards;
    int64_t accountExp = 0;
    PACKET(21205, rewards, accountExp)
};

// What the service has kept of quick matches.
struct R_QUICKMATCH_RECORDS {
    PACKET(21404)
};
struct A_QUICKMATCH_RECORDS {
    struct Game {
        DateTime date;
        bool isHome = false;
        int32_t quickTeamTID = 0, opQuickTeamTID = 0, ownScore = 0, otherScore = 0;
        int32_t winPitcherTID = 0, losePitcherTID = 0;
        std::string opponent;
        int32_t opTeamTID = 0;    // of a person, who may have brought his own club; 0 for the computer
        bool hasLeft = false;     // before the end, and so lost
        bool isWalkover = false;  // the other one has, and so this one has won
        WIRE(date, isHome, quickTeamTID, opQuickTeamTID, ownScore, otherScore, winPitcherTID, losePitcherTID, opponent,
             opTeamTID, hasLeft, isWalkover)
    };
    struct Tally {
        int32_t win = 0, draw = 0, lose = 0;
        PlayCounters pitcher{}, batter{};
        WIRE(win, draw, lose, pitcher, batter)
    };
    struct Mode {
        Tally tally;
        std::vector<Game> games;  // the latest first
        WIRE(tally, games)
    };
    struct Team {
        int32_t quickTeamTID = 0;
        Tally tally;
        WIRE(quickTeamTID, tally)
    };

    DateTime now;
    std::array<Mode, 3> modes;  // against the computer, anybody, a friend
    std::vector<Team> everybody, mine;
    PACKET(21405, now, modes, everybody, mine)
};
}  // namespace Net
