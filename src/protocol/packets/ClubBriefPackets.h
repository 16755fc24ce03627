/*
 * Gives short views of a club's season, its results against other teams and its place in the
 * ladders. Each shared body is declared once and bound to several ids through As, so a change to
 * VERSUS_BRIEF reaches four answers at once: action and highlight, each for lobby and club.
 * A_MYCLUB_MAININFO stands alone with its own id and sums up both ladders.
 */
#pragma once
#include "facts/ladder/BriefLadderInfo.h"
#include "facts/season/MyClubBriefSeasonInfo.h"
#include "protocol/packets/As.h"

// The club's season and ladders in short. The lobby and the club ask for the same under ids of their own.
namespace Net {
using R_MAINSCENE_SEASON_INFO = As<20201>;
using A_MAINSCENE_SEASON_INFO = As<20202, MyClubBriefSeasonInfo>;
using R_SEASON_BRIEF_INFO = As<25500>;
using A_SEASON_BRIEF_INFO = As<25501, MyClubBriefSeasonInfo>;

struct SEASON_TEAMS_ASKED {
    uint8_t btType = 0;
    WIRE(btType)
};
// The btType that was asked for is not repeated, so the asker has to remember which one this
// answers.
struct SEASON_TEAMS {
    struct Team {
        int32_t teamTID = 0;
        // Keeps win, draw and lose in their places; without it each would be read one place too
        // early.
        uint8_t unused = 0;
        uint8_t win = 0, draw = 0, lose = 0;
        WIRE(teamTID, unused, win, draw, lose)
    };

    std::vector<Team> teams;
    WIRE(teams)
};
using R_MAINSCENE_SEASON_TEAM_INFO = As<20203, SEASON_TEAMS_ASKED>;
using A_MAINSCENE_SEASON_TEAM_INFO = As<20204, SEASON_TEAMS>;
using R_SEASON_BRIEF_TEAM_INFO = As<25502, SEASON_TEAMS_ASKED>;
using A_SEASON_BRIEF_TEAM_INFO = As<25503, SEASON_TEAMS>;

struct VERSUS_BRIEF {
    struct Placement {
        int32_t matchNo = 0;  // from 1
        uint8_t result = 0;
        int32_t opTeamTID = 0;
        // Away comes before home. Both have the same type, so swapping them would compile and turn
        // the scores round.
        int16_t awayScore = 0, homeScore = 0;
        WIRE(matchNo, result, opTeamTID, awayScore, homeScore)
    };

    int32_t unused = 0;
    uint8_t ladderType = 0;
    int32_t rank = 0, winPoint = 0;
    int32_t unused2 = 0;
    int32_t remainSec = 0;  // of the ladder's season
    // Stands between remainSec and placements. Together with unused and unused2 it makes ten
    // integers that carry nothing but have to be kept.
    std::array<int32_t, 8> unused3{};
    std::vector<Placement> placements;
    std::vector<BriefLadderInfo::RankInfo> rankers;
    WIRE(unused, ladderType, rank, winPoint, unused2, remainSec, unused3, placements, rankers)
};
using R_MAINSCENE_VERSUS_ACTION_INFO = As<20205>;
using A_MAINSCENE_VERSUS_ACTION_INFO = As<20206, VERSUS_BRIEF>;
using R_MAINSCENE_VERSUS_HIGHLIGHT_INFO = As<20207>;
using A_MAINSCENE_VERSUS_HIGHLIGHT_INFO = As<20208, VERSUS_BRIEF>;
using R_VERSUS_ACTION_BRIEF_INFO = As<26102>;
using A_VERSUS_ACTION_BRIEF_INFO = As<26103, VERSUS_BRIEF>;
using R_VERSUS_HIGHLIGHT_BRIEF_INFO = As<26202>;
using A_VERSUS_HIGHLIGHT_BRIEF_INFO = As<26203, VERSUS_BRIEF>;

using R_MYCLUB_MAININFO = As<23004>;
struct A_MYCLUB_MAININFO {
    struct Ranker {
        int32_t accountID = 0;
        std::string accountName;
        int32_t ranking = 0;
        WIRE(accountID, accountName, ranking)
    };

    uint8_t overall = 0;
    // The club's own ranks are sent apart from the lists, so they are known even when the club is
    // not among the listed rankers.
    int32_t actionRank = 0, highlightRank = 0;
    std::vector<Ranker> actionRankers, highlightRankers;
    PACKET(23005, overall, actionRank, highlightRank, actionRankers, highlightRankers)
};
}  // namespace Net
