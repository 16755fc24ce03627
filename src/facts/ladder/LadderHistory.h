#pragma once
#include "net/wire/Fields.h"

namespace MyClub {
using PlayCounts = std::array<int32_t, 18>;  // of a PitcherRecord or BatterRecord

struct LadderRecentRecord {
    uint8_t isHome = 0;
    int32_t unused = 0;
    int32_t userKey = 0, teamTID = 0;  // who played against him
    std::string name;
    int16_t awayScore = 0, homeScore = 0;
    uint8_t result = 0;  // 0 won, 1 lost, 2 drawn
    int32_t getPoint = 0;
    DateTime matchTime;
    WIRE(isHome, unused, userKey, teamTID, name, awayScore, homeScore, result, getPoint, matchTime)
};

struct LadderSeasonRecord {
    int count() const { return win + draw + lose; }
    float winRate() const { return win > 0 ? float(win) / float(count()) : 0; }

    int32_t win = 0, draw = 0, lose = 0, maxSuccessive = 0;
    PlayCounts pitcherRec{}, batterRec{};
    WIRE(win, draw, lose, maxSuccessive, pitcherRec, batterRec)
};

// All that a club did on one ladder.
struct LadderHistory {
    struct Season {
        int32_t seasonIdx = 0;
        LadderSeasonRecord record;
        WIRE(seasonIdx, record)
    };
    struct Card {
        int32_t cardUID = 0;
        PlayCounts record{};
        WIRE(cardUID, record)
    };

    std::vector<LadderRecentRecord> matches;  // a page of this season's, the newest first
    int page = 1;
    bool isLastPage = false;

    LadderSeasonRecord total;
    std::vector<Season> seasons;
};

// The best players of all clubs in one thing.
struct LadderTopRank {
    struct Info {
        int32_t userKey = 0, rank = 0;
        std::string name;
        int32_t cardTID = 0;
        uint8_t teamGroupTID = 0;
        int32_t emblem = 0, point = 0;
        WIRE(userKey, rank, name, cardTID, teamGroupTID, emblem, point)
    };

    uint8_t ladderType = 0, recordType = 0;
    int32_t unused = 0;
    std::vector<Info> infos;
    WIRE(ladderType, recordType, unused, infos)
};

// A page of the best clubs.
struct LadderUserRank {
    struct User {
        int32_t userKey = 0, rank = 0;
        std::string name;
        int32_t emblem = 0, winPoint = 0;
        WIRE(userKey, rank, name, emblem, winPoint)
    };
    uint8_t recordType = 0, ladderType = 0;
    int32_t page = 1, lastPage = 1;
    int32_t recordRanking = 0, recordPoint = 0;  // the player's own
    std::vector<User> users;
    WIRE(recordType, ladderType, page, lastPage, recordRanking, recordPoint, users)
};

// The clubs around the player's own, by rank.
struct LadderNearRecord {
    struct RecordUnit {
        int32_t gameIndex = 0;  // the account
        int32_t ladderRank = 0;
        std::string accountName;
        int32_t emblemTID = 0, ladderPoint = 0;
        WIRE(gameIndex, ladderRank, accountName, emblemTID, ladderPoint)
    };

    uint8_t rankType = 0, ladderType = 0;
    std::vector<RecordUnit> lstRecordUnits;
    WIRE(rankType, ladderType, lstRecordUnits)
};

// What one card did on a ladder.
struct DetailMyClubRecord {
    uint8_t gameType = 0;  // a LadderType; 0 while nothing is known
    std::array<int16_t, 18> record{};
    WIRE(gameType, record)
};
}  // namespace MyClub
