#pragma once
#include "net/wire/Fields.h"

// One game of the league: how it goes, and who plays.
namespace Net {
struct R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO {
    DateTime matchDate;
    int32_t matchNumber = 0, homeTeamGroupTID = 0, awayTeamGroupTID = 0;
    PACKET(43205, matchDate, matchNumber, homeTeamGroupTID, awayTeamGroupTID)
};
struct A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO {
    struct Team {
        struct Meeting {
            Ascii gameKey;
            int32_t homeTeamGroupTID = 0, awayTeamGroupTID = 0;
            WIRE(gameKey, homeTeamGroupTID, awayTeamGroupTID)
        };
        struct Runs {
            Ascii gameKey;
            int32_t run = 0;
            bool isHome = false;
            WIRE(gameKey, run, isHome)
        };

        std::vector<Meeting> meetings;  // the last ones of both clubs
        std::vector<Runs> runs;         // in them
        int32_t rank = 0, totalMatchGame = 0, win = 0, lose = 0, draw = 0;
        float ERA = 0, AVG = 0;
        WIRE(meetings, runs, rank, totalMatchGame, win, lose, draw, ERA, AVG)
    };
    struct Inning {
        int32_t inning = 0, score = 0;
        bool isHome = false;
        WIRE(inning, score, isHome)
    };
    struct Line {
        Ascii gameKey;
        int32_t runs = 0, hits = 0, errors = 0, ballfours = 0;
        bool isHome = false;
        WIRE(gameKey, runs, hits, errors, ballfours, isHome)
    };

    Ascii gameKey;
    int32_t matchNumber = 0;
    Team home, away;
    std::vector<Inning> innings;
    std::vector<Line> lines;
    PACKET(43206, gameKey, matchNumber, home, away, innings, lines)
};

struct R_TODAY_LIVE_ROSTER {
    Ascii gameKey;
    int32_t homeTeamGroupTID = 0, awayTeamGroupTID = 0;
    PACKET(43207, gameKey, homeTeamGroupTID, awayTeamGroupTID)
};
struct A_TODAY_LIVE_ROSTER {
    struct Player {
        int32_t teamGroupTID = 0, turn = 0, playerTID = 0;
        Ascii position;
        WIRE(teamGroupTID, turn, playerTID, position)
    };
    struct Batter {
        int32_t playerTID = 0;
        float AVG = 0;
        int32_t AB = 0, RUN = 0, HIT = 0, unused1 = 0, unused2 = 0, HR = 0, RBI = 0, SB = 0, BB = 0;
        int32_t unused3 = 0, unused4 = 0;
        float OBP = 0, SLG = 0;
        WIRE(playerTID, AVG, AB, RUN, HIT, unused1, unused2, HR, RBI, SB, BB, unused3, unused4, OBP, SLG)
    };
    struct Pitcher {
        int32_t playerTID = 0;
        float ERA = 0;
        int32_t GAME = 0, WIN = 0, LOSE = 0, SAVE = 0, HOLD = 0, P_OUT = 0, unused1 = 0, unused2 = 0;
        int32_t P_BB = 0, hitByPitch = 0, P_KK = 0, unused3 = 0;
        float OBA = 0, WHIP = 0;
        WIRE(playerTID, ERA, GAME, WIN, LOSE, SAVE, HOLD, P_OUT, unused1, unused2, P_BB, hitByPitch, P_KK, unused3, OBA,
             WHIP)
    };

    Ascii gameKey;
    std::vector<Player> home, away;
    std::vector<Batter> homeBatters;
    std::vector<Pitcher> homePitchers;
    std::vector<Batter> awayBatters;
    std::vector<Pitcher> awayPitchers;
    PACKET(43208, gameKey, home, away, homeBatters, homePitchers, awayBatters, awayPitchers)
};
}  // namespace Net
