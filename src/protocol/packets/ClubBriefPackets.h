#pragma once
#include "facts/ladder/BriefLadderInfo.h"
#include "facts/season/MyClubBriefSeasonInfo.h"
#include "protocol/packets/As.h"

// The club's season and ladders in short. The lobby and the club ask for the same under ids of their own.
namespace Net {
using R_MAINSCENE_SEASON_INFO = As<PROTOCOL_TYPE::R_MAINSCENE_SEASON_INFO>;
using A_MAINSCENE_SEASON_INFO = As<PROTOCOL_TYPE::A_MAINSCENE_SEASON_INFO, MyClubBriefSeasonInfo>;
using R_SEASON_BRIEF_INFO = As<PROTOCOL_TYPE::R_SEASON_BRIEF_INFO>;
using A_SEASON_BRIEF_INFO = As<PROTOCOL_TYPE::A_SEASON_BRIEF_INFO, MyClubBriefSeasonInfo>;

struct SEASON_TEAMS_ASKED {
    uint8_t btType = 0;
    WIRE(btType)
};
struct SEASON_TEAMS {
    struct Team {
        int32_t teamTID = 0;
        uint8_t unused = 0;
        uint8_t win = 0, draw = 0, lose = 0;
        WIRE(teamTID, unused, win, draw, lose)
    };

    std::vector<Team> teams;
    WIRE(teams)
};
using R_MAINSCENE_SEASON_TEAM_INFO = As<PROTOCOL_TYPE::R_MAINSCENE_SEASON_TEAM_INFO, SEASON_TEAMS_ASKED>;
using A_MAINSCENE_SEASON_TEAM_INFO = As<PROTOCOL_TYPE::A_MAINSCENE_SEASON_TEAM_INFO, SEASON_TEAMS>;
using R_SEASON_BRIEF_TEAM_INFO = As<PROTOCOL_TYPE::R_SEASON_BRIEF_TEAM_INFO, SEASON_TEAMS_ASKED>;
using A_SEASON_BRIEF_TEAM_INFO = As<PROTOCOL_TYPE::A_SEASON_BRIEF_TEAM_INFO, SEASON_TEAMS>;

struct VERSUS_BRIEF {
    struct Placement {
        int32_t matchNo = 0;  // from 1
        uint8_t result = 0;
        int32_t opTeamTID = 0;
        int16_t awayScore = 0, homeScore = 0;
        WIRE(matchNo, result, opTeamTID, awayScore, homeScore)
    };

    int32_t unused = 0;
    uint8_t ladderType = 0;
    int32_t rank = 0, winPoint = 0;
    int32_t unused2 = 0;
    int32_t remainSec = 0;  // of the ladder's season
    std::array<int32_t, 8> unused3{};
    std::vector<Placement> placements;
    std::vector<BriefLadderInfo::RankInfo> rankers;
    WIRE(unused, ladderType, rank, winPoint, unused2, remainSec, unused3, placements, rankers)
};
using R_MAINSCENE_VERSUS_ACTION_INFO = As<PROTOCOL_TYPE::R_MAINSCENE_VERSUS_ACTION_INFO>;
using A_MAINSCENE_VERSUS_ACTION_INFO = As<PROTOCOL_TYPE::A_MAINSCENE_VERSUS_ACTION_INFO, VERSUS_BRIEF>;
using R_MAINSCENE_VERSUS_HIGHLIGHT_INFO = As<PROTOCOL_TYPE::R_MAINSCENE_VERSUS_HIGHLIGHT_INFO>;
using A_MAINSCENE_VERSUS_HIGHLIGHT_INFO = As<PROTOCOL_TYPE::A_MAINSCENE_VERSUS_HIGHLIGHT_INFO, VERSUS_BRIEF>;
using R_VERSUS_ACTION_BRIEF_INFO = As<PROTOCOL_TYPE::R_VERSUS_ACTION_BRIEF_INFO>;
using A_VERSUS_ACTION_BRIEF_INFO = As<PROTOCOL_TYPE::A_VERSUS_ACTION_BRIEF_INFO, VERSUS_BRIEF>;
using R_VERSUS_HIGHLIGHT_BRIEF_INFO = As<PROTOCOL_TYPE::R_VERSUS_HIGHLIGHT_BRIEF_INFO>;
using A_VERSUS_HIGHLIGHT_BRIEF_INFO = As<PROTOCOL_TYPE::A_VERSUS_HIGHLIGHT_BRIEF_INFO, VERSUS_BRIEF>;

using R_MYCLUB_MAININFO = As<PROTOCOL_TYPE::R_MYCLUB_MAININFO>;
struct A_MYCLUB_MAININFO {
    struct Ranker {
        int32_t accountID = 0;
        std::string accountName;
        int32_t ranking = 0;
        WIRE(accountID, accountName, ranking)
    };

    uint8_t overall = 0;
    int32_t actionRank = 0, highlightRank = 0;
    std::vector<Ranker> actionRankers, highlightRankers;
    PACKET(PROTOCOL_TYPE::A_MYCLUB_MAININFO, overall, actionRank, highlightRank, actionRankers, highlightRankers)
};
}  // namespace Net
