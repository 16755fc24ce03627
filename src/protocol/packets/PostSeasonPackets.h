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
    PACKET(PROTOCOL_TYPE::R_SEASON_REWARD, awards)
};
struct SEASON_NEXT_SERIES {
    uint8_t seriesType = 0;
    WIRE(seriesType)
};
using A_SEASON_REWARD = As<PROTOCOL_TYPE::A_SEASON_REWARD, SEASON_NEXT_SERIES>;

struct POSTSEASON_GAME {
    uint8_t round = 0;
    int32_t homeTeamTID = 0, awayTeamTID = 0;
    uint16_t homeScore = 0, awayScore = 0;
    int32_t homePitcherUID = 0, awayPitcherUID = 0;  // the designs of those who began
    WIRE(round, homeTeamTID, awayTeamTID, homeScore, awayScore, homePitcherUID, awayPitcherUID)
};

using R_SEASON_POSTSEASON_INFO = As<PROTOCOL_TYPE::R_SEASON_POSTSEASON_INFO>;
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
    PACKET(PROTOCOL_TYPE::A_SEASON_POSTSEASON_INFO, unused, teams, unused2, games)
};

struct R_SEASON_POSTSEASON_SIMULATION {
    std::vector<POSTSEASON_GAME> games;
    PACKET(PROTOCOL_TYPE::R_SEASON_POSTSEASON_SIMULATION, games)
};
struct A_SEASON_POSTSEASON_SIMULATION {
    uint8_t seriesType = 0;
    bool unused = false;
    std::vector<POSTSEASON_GAME> games;
    PACKET(PROTOCOL_TYPE::A_SEASON_POSTSEASON_SIMULATION, seriesType, unused, games)
};
struct E_SEASON_POSTSEASON_SERVER_SIMULATION_END {
    std::array<uint8_t, 2> unused{};
    PACKET(PROTOCOL_TYPE::E_SEASON_POSTSEASON_SERVER_SIMULATION_END, unused)
};

struct R_SEASON_POSTSEASON_MATCH_START {
    uint8_t playType = 0, playStyle = 0;
    int32_t ticketUID = 0, homeTeamTID = 0, awayTeamTID = 0;
    bool isSkip = false;
    PACKET(PROTOCOL_TYPE::R_SEASON_POSTSEASON_MATCH_START, playType, playStyle, ticketUID, homeTeamTID, awayTeamTID,
           isSkip)
};
struct A_SEASON_POSTSEASON_MATCH_START {
    SEASON_MATCH_TERMS terms;
    int32_t pitchCount = 0;
    MATCH_SIDES sides;
    PACKET(PROTOCOL_TYPE::A_SEASON_POSTSEASON_MATCH_START, terms, pitchCount, sides)
};

struct R_SEASON_POSTSEASON_MATCH_END {
    uint8_t unused = 0;
    PACKET(PROTOCOL_TYPE::R_SEASON_POSTSEASON_MATCH_END, unused)
};
struct A_SEASON_POSTSEASON_MATCH_END {
    uint8_t unused = 0, seriesType = 0, seriesRank = 0, nextRound = 0;
    SEASON_MATCH_PAY pay;
    PACKET(PROTOCOL_TYPE::A_SEASON_POSTSEASON_MATCH_END, unused, seriesType, seriesRank, nextRound, pay.gameCount,
           pay.addGameCount, pay.accountExp, pay.gained, pay.wallet, pay.rewards, pay.cards)
};

using R_SEASON_POSTSEASON_REWARD = As<PROTOCOL_TYPE::R_SEASON_POSTSEASON_REWARD>;
using A_SEASON_POSTSEASON_REWARD = As<PROTOCOL_TYPE::A_SEASON_POSTSEASON_REWARD, SEASON_NEXT_SERIES>;

using R_SEASON_END = As<PROTOCOL_TYPE::R_SEASON_END>;
struct A_SEASON_END {
    uint8_t seriesType = 0, leagueLevel = 0;
    PACKET(PROTOCOL_TYPE::A_SEASON_END, seriesType, leagueLevel)
};
}  // namespace Net
