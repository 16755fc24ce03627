#pragma once
#include "facts/ladder/LadderHistory.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/LadderPlayPackets.h"

// The state of a ladder before a match, its queues, and the end of its season.
namespace Net {
struct VERSUS_INFO {
    uint8_t isSeasonUpdate = 0;  // E_VERSUS_SEASON_REWARD follows
    uint8_t isContinue = 0;      // a match can be taken up again
    int32_t seasonNo = 0;
    uint8_t ladderType = 0;
    int32_t rank = 0, winPoint = 0, unused = 0;
    int32_t remainSec = 0;  // of its season
    int32_t winCount = 0, drawCount = 0, loseCount = 0, forfeit = 0;
    std::array<int32_t, 3> unused2{};
    int32_t rowWinCount = 0, unused3 = 0, rowLoseCount = 0, unused4 = 0;
    std::vector<MATCH_SEASON_RECORD> pitchers, batters;
    std::vector<MyClub::LadderRecentRecord> matches;  // at most ten
    std::vector<VERSUS_BRIEF::Placement> placements;  // none begins the placement anew
    WIRE(isSeasonUpdate, isContinue, seasonNo, ladderType, rank, winPoint, unused, remainSec, winCount, drawCount,
         loseCount, forfeit, unused2, rowWinCount, unused3, rowLoseCount, unused4, pitchers, batters, matches,
         placements)
};
using R_VERSUS_ACTION_INFO = As<26100>;
using A_VERSUS_ACTION_INFO = As<26101, VERSUS_INFO>;
using R_VERSUS_HIGHLIGHT_INFO = As<26200>;
using A_VERSUS_HIGHLIGHT_INFO = As<26201, VERSUS_INFO>;

struct VERSUS_ITEM {
    int32_t itemTID = 0;
    int64_t count = 0;
    WIRE(itemTID, count)
};

struct E_VERSUS_SEASON_REWARD {
    uint8_t ladderType = 0;
    std::vector<VERSUS_ITEM> rewards;
    int32_t seasonIdx = 0;                  // the one that is over
    int32_t newRankPoint = 0, newRank = 0;  // with which the next one begins
    int32_t gradePoint = 0, rank = 0;       // with which that one ended
    int32_t strikeOutCount = 0, strikeOutRank = 0, homerunCount = 0, homerunRank = 0;
    int32_t successiveCount = 0, successiveRank = 0;
    PACKET(26001, ladderType, rewards, seasonIdx, newRankPoint, newRank, gradePoint, rank, strikeOutCount,
           strikeOutRank, homerunCount, homerunRank, successiveCount, successiveRank)
};

struct VERSUS_TYPE {
    uint8_t ladderType = 0;
    WIRE(ladderType)
};
using R_VERSUS_Q_CANCEL = As<26500, VERSUS_TYPE>;
using A_VERSUS_Q_CANCEL = As<26501, VERSUS_TYPE>;

struct R_VERSUS_ACTION_Q_JOIN {
    std::vector<uint8_t> kindInningTIDs;  // each will do
    uint8_t tryCount = 0;
    PACKET(26104, kindInningTIDs, tryCount)
};
using A_VERSUS_ACTION_Q_JOIN = As<26105>;

using R_VERSUS_ACTION_Q_EXTEND = As<26106>;
struct A_VERSUS_ACTION_Q_EXTEND {
    int32_t extendedGradeTID = 0;
    PACKET(26107, extendedGradeTID)
};
using R_VERSUS_HIGHLIGHT_Q_EXTEND = As<26206>;
using A_VERSUS_HIGHLIGHT_Q_EXTEND = As<26207>;
}  // namespace Net
