#pragma once
#include "protocol/packets/SeasonMatchPackets.h"

// From the pennant race's awards to the season's end. Here the home side mostly comes first.
namespace Net {
struct R_SEASON_REWARD {
    struct Award {
        uint8_t awardType = 0, ranking = 0;
        int32_t cardTID = 0, teamTID = 0;
        WIRE(awardType, ranking, cardTID, teamTID)
    };

    std::vector<Award> awards;
    PACKET(25400, awards)
};
struct SEASON_NEXT_SERIES {
    uint8_t seriesType = 0;
    WIRE(seriesType)
};
using A_SEASON_REWARD = As<25401, SEASON_NEXT_SERIES>;

struct POSTSEASON_GAME {
    uint8_t round = 0;
    int32_t homeTeamTID = 0, awayTeamTID = 0;
    uint16_t homeScore = 0, awayScore = 0;
    int32_t homePitcherUID = 0, awayPitcherUID = 0;  // the designs of those who began
    WIRE(round, homeTeamTID, awayTeamTID, homeScore, awayScore, homePitcherUID, awayPitcherUID)
};

using R_SEASON_POSTSEASON_INFO = As<25300>;
struct A_SEASON_POSTSEASON_INFO {
    struct Team {
        int32_t teamTID = 0;
        uint8_t rank = 0, seed = 0;
        WIRE(teamTID, rank, seed)
    };
    struct Game {
        uint8_t seriesType = 0;
        POSTSEASON_GAME game;
        WIRE(seriesType, game)
    };

    std::array<uint8_t, 3> unused{};
    std::vector<Team> teams;
    std::vector<int64_t> unused2;
    std::vector<Game> games;  // in the order in which they were played
    PACKET(25301, unused, teams, unused2, games)
};

struct R_SEASON_POSTSEASON_SIMULATION {
    std::vector<POSTSEASON_GAME> games;
    PACKET(25302, games)
};
struct A_SEASON_POSTSEASON_SIMULATION {
    uint8_t seriesType = 0;
    bool unused = false;
    std::vector<POSTSEASON_GAME> games;
    PACKET(25303, seriesType, unused, games)
};
struct E_SEASON_POSTSEASON_SERVER_SIMULATION_END {
    std::array<uint8_t, 2> unused{};
    PACKET(25304, unused)
};

struct R_SEASON_POSTSEASON_MATCH_START {
    uint8_t playType = 0, playStyle = 0;
    int32_t ticketUID = 0, homeTeamTID = 0, awayTeamTID = 0;
    bool isSkip = false;
    PACKET(25305, playType, playStyle, ticketUID, homeTeamTID, awayTeamTID, isSkip)
};
struct A_SEASON_POSTSEASON_MATCH_START {
    SEASON_MATCH_TERMS terms;
    int32_t pitchCount = 0;
    MATCH_SIDES sides;
    PACKET(25306, terms, pitchCount, sides)
};

struct R_SEASON_POSTSEASON_MATCH_END {
    uint8_t unused = 0;
    PACKET(25307, unused)
};
struct A_SEASON_POSTSEASON_MATCH_END {
    uint8_t unused = 0, seriesType = 0, seriesRank = 0, nextRound = 0;
    SEASON_MATCH_PAY pay;
    PACKET(25308, unused, seriesType, seriesRank, nextRound, pay.gameCount, pay.addGameCount, pay.accountExp,
           pay.gained, pay.wallet, pay.rewards, pay.cards)
};

using R_SEASON_POSTSEASON_REWARD = As<25309>;
using A_SEASON_POSTSEASON_REWARD = As<25310, SEASON_NEXT_SERIES>;

using R_SEASON_END = As<25311>;
struct A_SEASON_END {
    uint8_t seriesType = 0, leagueLevel = 0;
    PACKET(25312, seriesType, leagueLevel)
};
}  // namespace Net
