#pragma once
#include "protocol/packets/KeptMatchPackets.h"
#include "protocol/packets/SeasonPackets.h"
#include "protocol/packets/SharedBlocks.h"

// The club's game of a round: it is opened, reported while it runs, perhaps taken up again, and booked.
namespace Net {
enum SEASON_PLAYTYPE : uint8_t { playedByHand, playedBySimulation, playedQuickly };

using R_SEASON_ACTION_PLAY = As<25013>;
using A_SEASON_ACTION_PLAY = As<25014>;
using R_SEASON_HIGHLIGHT_PLAY = As<25015>;
using A_SEASON_HIGHLIGHT_PLAY = As<25016>;

struct SEASON_MATCH_WEATHER {
    int32_t weatherTID = 0, timeTID = 0;
    uint8_t temperature = 0;
    WIRE(weatherTID, timeTID, temperature)
};

struct SEASON_MATCH_TERMS {
    uint8_t playType = 0, playStyle = 0;
    uint8_t userSide = 0;  // a FieldType
    SEASON_MATCH_WEATHER weather;
    uint8_t innings = 0;
    MATCH_WEAR wear;
    int32_t ticketUID = 0, ticketCount = 0;  // the one that was spent, and what is left of it
    bool isSkip = false;
    BothSides<int32_t> teamTID{};
    BothSides<uint8_t> starter{};
    WIRE(playType, playStyle, userSide, weather, innings, wear, ticketUID, ticketCount, isSkip, teamTID, starter)
};

struct R_SEASON_MATCH_START {
    uint8_t playType = 0, playStyle = 0;
    int32_t ticketUID = 0;
    bool isSkip = false;
    PACKET(25102, playType, playStyle, ticketUID, isSkip)
};
struct A_SEASON_MATCH_START {
    SEASON_MATCH_TERMS terms;
    MATCH_SIDES sides;
    PACKET(25103, terms, sides)
};

using R_SEASON_MATCH_CONTINUE = As<25104>;
struct A_SEASON_MATCH_CONTINUE : KEPT_MATCH {
    uint8_t isAllStar = 0;
    SEASON_MATCH_TERMS terms;  // but for its length and its ticket
    uint8_t playType = 0;      // at present
    int32_t stadiumTID = 0;
    PACKET(25105, isAllStar, terms.playType, playType, terms.playStyle, stadiumTID, terms.weather, terms.isSkip,
           terms.userSide, terms.wear, terms.teamTID, pitchCount, terms.starter, batterIndex, holdCondition, inningType,
           inning, count, sides, scores, changes, records, streaks, runners, decisions, pattern, situations)
};

using R_SEASON_INGAME_PLAYER_CHANGE = As<25200, INGAME_PLAYER_CHANGE>;
using A_SEASON_INGAME_PLAYER_CHANGE = As<25201, INGAME_PLAYER_CHANGE>;
using N_SEASON_INGAME_TURNEND = As<25202, INGAME_TURNEND>;
using R_SEASON_INGAME_INNING_CHANGE = As<25203, INGAME_INNING_CHANGE>;
using A_SEASON_INGAME_INNING_CHANGE = As<25204, INGAME_INNING_CHANGE>;
using N_SEASON_HIGHLIGHT_INGAME_SKIPPED = As<25205, INGAME_SKIPPED>;
using N_SEASON_INGAME_HOLDCONDITION = As<25206, INGAME_HOLDCONDITION>;
using N_SEASON_INGAME_PLAYTYPE_CHANGE = As<25207, INGAME_PLAYTYPE_CHANGE>;

// What the players of the round's other games did. A card of the computer has its design for its UID.
struct N_SEASON_MATCH_END {
    std::vector<MATCH_RECORD> pitchers, batters;
    PACKET(25210, pitchers, batters)
};

struct R_SEASON_MATCH_END {
    struct Game {
        int32_t awayTeamTID = 0, homeTeamTID = 0;
        uint16_t awayScore = 0, homeScore = 0;
        int32_t awayStarterTID = 0, homeStarterTID = 0;
        WIRE(awayTeamTID, homeTeamTID, awayScore, homeScore, awayStarterTID, homeStarterTID)
    };
    static constexpr auto cipher = PACKET_ENCRYPT_TYPE::pET_AES;

    int32_t mvpCardTID = 0;  // 0 unless he is the club's
    std::vector<Game> otherGames;
    PACKET(25208, mvpCardTID, otherGames)
};

// What the club has got for a game. The answers of the pennant race and of a series each list it in their own order.
struct SEASON_MATCH_PAY {
    uint8_t gameCount = 0, addGameCount = 0;
    std::vector<GAMEMONEY> gained, wallet;
    std::vector<MATCH_REWARD> rewards;
    int64_t accountExp = 0;
    std::vector<SEASON_CARD_STATE> cards;
};

struct A_SEASON_MATCH_END {
    uint8_t nextRound = 0, unused = 0, nextSeriesType = 0;
    uint8_t pennantRaceRank = 0, seriesRank = 0, isPostSeason = 0;
    SEASON_MATCH_PAY pay;
    PACKET(25209, nextRound, pay.gameCount, pay.addGameCount, unused, nextSeriesType, pennantRaceRank, seriesRank,
           isPostSeason, pay.gained, pay.wallet, pay.rewards, pay.accountExp, pay.cards)
};
}  // namespace Net
