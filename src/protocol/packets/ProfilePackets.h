#pragma once
#include "net/wire/Fields.h"
#include "protocol/packets/PlayCounters.h"

// What an account did, for the dashboard. The account is asked for by its id.
namespace Net {
struct R_ACCOUNT_GAMEINFO {
    int32_t gameIndex = 0;
    PACKET(20301, gameIndex)
};
struct A_ACCOUNT_GAMEINFO {
    struct Ladder {
        uint8_t kind = 0;
        std::array<int32_t, 3> unused{};
        int32_t rank = 0, rankPoint = 0, unused2 = 0;
        WIRE(kind, unused, rank, rankPoint, unused2)
    };
    struct Championship {
        int32_t officialIndex = 0;
        std::string name;
        uint8_t state = 0;
        DateTime start, end;
        int32_t entryTID = 0, joinUserCount = 0;
        bool isPreliminarySkipped = false;
        int32_t preliminaryRank = 0, preliminaryRankPoint = 0, preliminaryPlayCount = 0;
        int32_t tournamentRound = 0, championshipRound = 0;
        WIRE(officialIndex, name, state, start, end, entryTID, joinUserCount, isPreliminarySkipped, preliminaryRank,
             preliminaryRankPoint, preliminaryPlayCount, tournamentRound, championshipRound)
    };

    int32_t accountID = 0;
    uint8_t division = 0;
    std::string accountName;
    int32_t emblemTID = 0, skinTID = 0;
    int64_t accountExp = 0;
    int32_t achievementCompleteCount = 0;
    uint8_t isMyClubCreate = 0, myClubOverall = 0;
    std::array<int32_t, 4> unused{};
    std::vector<Ladder> ladders;
    Championship championship;
    PACKET(20302, accountID, division, accountName, emblemTID, skinTID, accountExp, achievementCompleteCount,
           isMyClubCreate, myClubOverall, unused, ladders, championship)
};

struct R_ACCOUNT_PLAYBOARD_MYCLUB {
    int32_t gameIndex = 0;
    PACKET(23007, gameIndex)
};
struct A_ACCOUNT_PLAYBOARD_MYCLUB {
    struct Ladder {
        uint8_t kind = 0;
        int32_t win = 0, draw = 0, lose = 0, rank = 0, rankPoint = 0, unused = 0;
        WIRE(kind, win, draw, lose, rank, rankPoint, unused)
    };

    int32_t unused = 0, teamTID = 0;
    uint8_t teamOverall = 0, unused2 = 0;
    uint8_t seasonLevel = 0, seasonSeries = 0, roundNumber = 0;
    int32_t unused3 = 0;
    uint8_t rank = 0, isPostSeason = 0, win = 0, draw = 0, lose = 0;
    std::vector<Ladder> ladders;
    PACKET(23008, unused, teamTID, teamOverall, unused2, seasonLevel, seasonSeries, roundNumber, unused3, rank,
           isPostSeason, win, draw, lose, ladders)
};

struct R_ACCOUNT_PLAYBOARD_QUICKMATCH {
    int32_t gameIndex = 0;
    PACKET(21400, gameIndex)
};
struct A_ACCOUNT_PLAYBOARD_QUICKMATCH {
    struct Tally {
        uint8_t kind = 0;  // against the computer, anybody, a friend
        int32_t win = 0, draw = 0, lose = 0;
        WIRE(kind, win, draw, lose)
    };

    int32_t unused = 0;
    std::vector<Tally> tallies;
    PACKET(21401, unused, tallies)
};

// The habits of a player: where in the strike zone balls were hit, and where they went.
struct USER_PLAYPATTERN_ZONE {
    struct Location {
        int32_t total = 0, count = 0;
        WIRE(total, count)
    };

    uint8_t isPitcher = 0, isLeft = 0;
    std::array<Location, 9> locations{};
    WIRE(isPitcher, isLeft, locations)
};
struct USER_PLAYPATTERN_PATH {
    uint8_t index = 0;  // at bat; off his pitches
    std::array<int32_t, 3> directions{};
    WIRE(index, directions)
};

struct R_ACCOUNT_PLAYPATTERN_MYCLUB {
    int32_t gameIndex = 0;
    PACKET(23009, gameIndex)
};
struct A_ACCOUNT_PLAYPATTERN_MYCLUB {
    int32_t unused = 0;
    uint8_t isMyClubCreate = 0;
    PlayCounters pitcher{}, batter{};
    std::vector<USER_PLAYPATTERN_ZONE> zones;
    std::vector<USER_PLAYPATTERN_PATH> paths;
    PACKET(23010, unused, isMyClubCreate, pitcher, batter, zones, paths)
};

struct R_ACCOUNT_PLAYPATTERN_QUICKMATCH {
    int32_t gameIndex = 0;
    PACKET(21402, gameIndex)
};
struct A_ACCOUNT_PLAYPATTERN_QUICKMATCH {
    template <class T>
    struct OfKind {
        uint8_t kind = 0;
        T value{};
        WIRE(kind, value)
    };

    int32_t unused = 0;
    std::vector<OfKind<PlayCounters>> pitchers, batters;
    std::vector<OfKind<USER_PLAYPATTERN_ZONE>> zones;
    std::vector<OfKind<USER_PLAYPATTERN_PATH>> paths;
    PACKET(21403, unused, pitchers, batters, zones, paths)
};
}  // namespace Net
