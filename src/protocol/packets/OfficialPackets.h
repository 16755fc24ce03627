#pragma once
#include "protocol/packets/ChampionshipPackets.h"

// Official championships: tryouts against anybody, then a tournament of the best.
namespace Net {
struct CHAMP_LIMITS {  // rows of ChampionshipLineupConditionTBL; 0 is none
    int32_t averageOverall = 0, cardOverall = 0, cardKind = 0;
    WIRE(averageOverall, cardOverall, cardKind)
};

struct CHAMP_OFFICIAL_HEAD {
    int32_t officialID = 0, roomID = 0;
    uint8_t champType = 0, champState = 0;
    std::string roomName;
    int32_t roundNo = 0, memberCount = 0, maxMemberCount = 0;
    int32_t inningTID = 0, entryTID = 0, playerTypeTID = 0;
    CHAMP_LIMITS limits;
    WIRE(officialID, roomID, champType, champState, roomName, roundNo, memberCount, maxMemberCount, inningTID, entryTID,
         playerTypeTID, limits)
};

using R_CHAMP_OFFICIAL_INFO = As<41100>;
struct A_CHAMP_OFFICIAL_INFO {
    struct Room {
        CHAMP_OFFICIAL_HEAD head;
        std::array<int32_t, 3> unused{};
        std::string joinLimitName;
        int32_t joinFeeType = 0, joinFee = 0;
        int32_t winnerItemTID = 0, winnerItemCount = 0;
        int32_t remainSec = 0;
        std::array<DateTime, 4> dates;  // tryouts begin and end, the tournament begins and ends
        WIRE(head, unused, joinLimitName, joinFeeType, joinFee, winnerItemTID, winnerItemCount, remainSec, dates)
    };

    uint8_t unused = 0;
    std::vector<Room> rooms;
    int32_t roundNo = 0;  // how the player stands himself
    uint8_t isMatchEnd = 0;
    int32_t winCount = 0, loseCount = 0, drawCount = 0, tryoutPoint = 0, tryoutRank = 0;
    PACKET(41101, unused, rooms, roundNo, isMatchEnd, winCount, loseCount, drawCount, tryoutPoint, tryoutRank)
};

struct R_CHAMP_OFFICIAL_JOIN {
    int32_t officialID = 0, teamTID = 0;
    std::vector<CHAMP_PLACED_CARD> lineup;
    PACKET(41200, officialID, teamTID, lineup)
};
struct A_CHAMP_OFFICIAL_JOIN {
    int32_t officialID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(41201, officialID, spent, wallet)
};

using R_CHAMP_OFFICIAL_ENTER = As<41202>;
struct A_CHAMP_OFFICIAL_ENTER {
    int32_t roomID = 0, officialID = 0;  // the room is the tournament's
    uint8_t unused = 0, champState = 0;
    PACKET(41203, roomID, officialID, unused, champState)
};

// Tryouts

struct CHAMP_RANKING {
    struct Rank {
        int32_t accountID = 0, tryoutPoint = 0, tryoutRank = 0, winCount = 0, drawCount = 0, loseCount = 0;
        WIRE(accountID, tryoutPoint, tryoutRank, winCount, drawCount, loseCount)
    };

    std::vector<Rank> ranks;
    std::vector<CHAMP_USER> users;
    WIRE(ranks, users)
};

struct R_CHAMP_PRELIMINARY_INFO {
    int32_t count = 0;
    PACKET(41300, count)
};
struct A_CHAMP_PRELIMINARY_INFO {
    uint8_t isMatchPlaying = 0;
    int32_t winCount = 0, drawCount = 0, loseCount = 0;
    int32_t basePoint = 0;  // of the last one who would go on
    int32_t tryoutPoint = 0, tryoutRank = 0;
    uint8_t isReward = 0;
    int32_t totalPlayUserCount = 0;
    CHAMP_OFFICIAL_HEAD head;
    int32_t joinFeeType = 0, joinFee = 0, winnerItemTID = 0, winnerItemCount = 0, remainSec = 0;
    CHAMP_RANKING ranking;
    PACKET(41301, isMatchPlaying, winCount, drawCount, loseCount, basePoint, tryoutPoint, tryoutRank, isReward,
           totalPlayUserCount, head, joinFeeType, joinFee, winnerItemTID, winnerItemCount, remainSec, ranking)
};

struct R_CHAMP_PRELIMINARY_INFO_RANK_TOP {
    int32_t officialID = 0, first = 1, count = 0;
    PACKET(41305, officialID, first, count)
};
struct R_CHAMP_PRELIMINARY_INFO_RANK_MY {
    int32_t officialID = 0, count = 0;
    PACKET(41307, officialID, count)
};
struct CHAMP_RANKS {
    int32_t unused = 0, basePoint = 0, tryoutPoint = 0, tryoutRank = 0, winCount = 0, drawCount = 0, loseCount = 0;
    CHAMP_RANKING ranking;
    WIRE(unused, basePoint, tryoutPoint, tryoutRank, winCount, drawCount, loseCount, ranking)
};
using A_CHAMP_PRELIMINARY_INFO_RANK_TOP = As<41306, CHAMP_RANKS>;
using A_CHAMP_PRELIMINARY_INFO_RANK_MY = As<41308, CHAMP_RANKS>;

struct CHAMP_TRYOUT_REWARD {
    uint8_t isTournament = 0;  // he goes on
    std::string roomName;
    int32_t rank = 0, unused = 0, rankPoint = 0, winCount = 0, drawCount = 0, loseCount = 0;
    int32_t itemTID = 0, itemCount = 0;
    WIRE(isTournament, roomName, rank, unused, rankPoint, winCount, drawCount, loseCount, itemTID, itemCount)
};
using R_CHAMP_PRELIMINARY_RESULT = As<41302>;
using A_CHAMP_PRELIMINARY_RESULT = As<41303, CHAMP_TRYOUT_REWARD>;
using E_CHAMP_PRELIMINARY_RESULT = As<41304, CHAMP_TRYOUT_REWARD>;

using R_CHAMP_PRELIMINARY_Q_JOIN = As<41309>;
using A_CHAMP_PRELIMINARY_Q_JOIN = As<41310>;
using R_CHAMP_PRELIMINARY_Q_CANCEL = As<41311>;
using A_CHAMP_PRELIMINARY_Q_CANCEL = As<41312>;

using R_CHAMP_PRELIMINARY_MATCH_CONTINUE = As<41313>;
struct A_CHAMP_PRELIMINARY_MATCH_CONTINUE {
    int32_t matchID = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(41314, matchID, host, port)
};

using R_CHAMP_PRELIMINARY_MATCH_COUNT = As<41317>;
struct A_CHAMP_PRELIMINARY_MATCH_COUNT {
    int32_t winCount = 0, drawCount = 0, loseCount = 0;
    PACKET(41318, winCount, drawCount, loseCount)
};

struct E_CHAMP_OFFICIAL_TOURNAMENT_START {
    int32_t unused = 0;
    PACKET(41319, unused)
};

// What the help and the hall of champions show

struct CHAMP_RANK_ITEM {
    uint8_t rank = 0;  // Championship::RankType
    int32_t itemTID = 0, itemCount = 0;
    WIRE(rank, itemTID, itemCount)
};
struct CHAMP_ROUND_DATE {
    int32_t roundNo = 0;
    DateTime date;
    WIRE(roundNo, date)
};

struct R_CHAMP_OFFICIAL_DETAILINFO_REWARD {
    int32_t officialID = 0;
    PACKET(41320, officialID)
};
struct A_CHAMP_OFFICIAL_DETAILINFO_REWARD {
    int32_t unused = 0, entryTID = 0;
    std::vector<CHAMP_RANK_ITEM> rewards;
    PACKET(41321, unused, entryTID, rewards)
};

struct R_CHAMP_OFFICIAL_DETAILINFO_RULE {
    int32_t officialID = 0;
    PACKET(41322, officialID)
};
struct A_CHAMP_OFFICIAL_DETAILINFO_RULE {
    int32_t officialID = 0;
    std::string officialName;
    uint8_t state = 0;
    int32_t playerTypeTID = 0, inningTID = 0, entryTID = 0;
    DateTime joinStart, tryoutStart, tryoutEnd, tournamentStart, tournamentEnd;
    std::vector<CHAMP_ROUND_DATE> rounds;
    PACKET(41323, officialID, officialName, state, playerTypeTID, inningTID, entryTID, joinStart, tryoutStart,
           tryoutEnd, tournamentStart, tournamentEnd, rounds)
};

struct R_CHAMP_RECORD_OFFICIAL_CHAMPION {
    int32_t first = 1, count = 0;
    PACKET(41324, first, count)
};
struct A_CHAMP_RECORD_OFFICIAL_CHAMPION {
    struct Champion {
        std::array<int32_t, 2> unused{};
        int32_t accountID = 0;
        uint8_t unused2 = 0;
        std::string roomName;
        int32_t rosterTID = 0;
        DateTime endDate;
        WIRE(unused, accountID, unused2, roomName, rosterTID, endDate)
    };

    std::array<int32_t, 2> unused{};
    std::vector<CHAMP_PROFILE> users;
    std::vector<Champion> champions;
    PACKET(41325, unused, users, champions)
};

// How a tournament ended for the player: by itself, or asked for in its room.
struct CHAMP_TOURNAMENT_REWARD {
    int32_t roomNo = 0, officialID = 0, entryTID = 0;
    uint8_t champType = 0, userRanking = 0;
    int32_t unused = 0;
    int32_t userItemTID = 0, userItemCount = 0;
    std::string roomName;
    CHAMP_MEMBER winner;
    int32_t winnerItemTID = 0, winnerItemCount = 0;
    CHAMP_MEMBER second;
    int32_t secondItemTID = 0, secondItemCount = 0;
    WIRE(roomNo, officialID, entryTID, champType, userRanking, unused, userItemTID, userItemCount, roomName, winner,
         winnerItemTID, winnerItemCount, second, secondItemTID, secondItemCount)
};
using E_CHAMP_TOURNAMENT_REWARD_EX = As<41102, CHAMP_TOURNAMENT_REWARD>;
}  // namespace Net
