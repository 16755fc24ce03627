#pragma once
#include "protocol/packets/As.h"

// The season as the service keeps it, in the slices that the game loads one after the other.
namespace Net {
using R_SEASON_PLAY_INFO = As<25001>;
struct A_SEASON_PLAY_INFO {
    struct Level {
        uint8_t level = 0;
        int32_t unused = 0, playCount = 0;
        std::array<uint8_t, 2> unused2{};
        int32_t winCount = 0, isFirstWin = 0;
        WIRE(level, unused, playCount, unused2, winCount, isFirstWin)
    };

    uint8_t level = 0, seriesType = 0, round = 0;
    uint8_t gameCount = 0, addGameCount = 0;
    std::vector<Level> levels;
    PACKET(25002, level, seriesType, round, gameCount, addGameCount, levels)
};

using R_SEASON_INFO = As<25003>;
struct A_SEASON_INFO {
    uint8_t calendar = 0, level = 0, seriesType = 0;
    int32_t userTeamTID = 0;
    uint8_t round = 0;
    uint8_t hrDerbyIndex = 0, allStarIndex = 0;  // the marks of the events that are over
    uint8_t isPlaying = 0, isPostSeason = 0, seriesRank = 0, pennantRaceRank = 0;
    uint8_t gameCount = 0, addGameCount = 0;
    PACKET(25004, calendar, level, seriesType, userTeamTID, round, hrDerbyIndex, allStarIndex, isPlaying, isPostSeason,
           seriesRank, pennantRaceRank, gameCount, addGameCount)
};

using R_SEASON_INFO_TEAM = As<25005>;
struct A_SEASON_INFO_TEAM {
    struct Team {
        int32_t teamTID = 0;
        uint8_t starter = 0, win = 0, draw = 0, lose = 0;
        uint8_t streak = 0;  // signed: below 0 for games lost in a row
        std::array<uint8_t, 3> unused{};
        WIRE(teamTID, starter, win, draw, lose, streak, unused)
    };

    std::vector<Team> teams;
    PACKET(25006, teams)
};

using R_SEASON_INFO_RECORD = As<25007>;
struct A_SEASON_INFO_RECORD {
    struct Team {
        int32_t teamTID = 0;
        std::array<int32_t, 18> values{};
        WIRE(teamTID, values)
    };
    struct Player {
        int32_t cardUID = 0;
        std::array<int16_t, 18> values{};
        WIRE(cardUID, values)
    };

    int32_t totalWin = 0, totalLose = 0, totalDraw = 0;  // of all the club's seasons, like the next two
    std::array<int32_t, 18> totalPitching{}, totalBatting{};
    std::vector<Team> pitching, batting;
    std::vector<Player> pitchers, batters;
    PACKET(25008, totalWin, totalLose, totalDraw, totalPitching, totalBatting, pitching, batting, pitchers, batters)
};

using R_SEASON_INFO_ROUND = As<25009>;
struct A_SEASON_INFO_ROUND {
    struct Game {
        uint8_t round = 0;
        int32_t awayTeamTID = 0, homeTeamTID = 0;
        int16_t awayScore = 0, homeScore = 0;
        int32_t awayPitcherUID = 0, homePitcherUID = 0;
        WIRE(round, awayTeamTID, homeTeamTID, awayScore, homeScore, awayPitcherUID, homePitcherUID)
    };

    LongList<Game> games;
    PACKET(25010, games)
};

using R_SEASON_DESTROY = As<25011>;
struct A_SEASON_DESTROY {
    uint8_t unused = 0;
    PACKET(25012, unused)
};

struct R_SEASON_START {
    uint8_t unused = 0, level = 0;
    int32_t userTeamTID = 0;
    PACKET(25100, unused, level, userTeamTID)
};
using A_SEASON_START = As<25101>;

// What a game has left of one of the club's cards.
struct SEASON_CARD_STATE {
    int32_t cardUID = 0, addExp = 0;
    uint8_t usedStamina = 0, fatigue = 0;
    WIRE(cardUID, addExp, usedStamina, fatigue)
};
}  // namespace Net
