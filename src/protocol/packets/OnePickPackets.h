#pragma once
#include "facts/today/PlayerLines.h"
#include "protocol/packets/TodayPackets.h"

// The player of the day: who can be picked, who was, and how all stand this week. Players are named by the person.
namespace Net {
struct R_TODAY_LIVE_ONE_PICK_PLAYER_LIST {
    PACKET(43102)
};
// These three come before the answer.
struct E_TODAY_LIVE_ONE_PICK_PLAYER_LIST {
    struct Player {
        int32_t playerTID = 0, point = 0, pickCount = 0;
        WIRE(playerTID, point, pickCount)
    };
    std::vector<Player> players;
    PACKET(43103, players)
};
// Yesterday's
template <class Record>
struct TODAY_RECORDS {
    struct Line {
        int32_t playerTID = 0;
        Record record;
        WIRE(playerTID, record)
    };
    std::vector<Line> lines;
    WIRE(lines)
};
using E_TODAY_LIVE_ONE_PICK_HITTER_RECORD = As<43104, TODAY_RECORDS<Today::YesterdayBatterRecord>>;
using E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD = As<43105, TODAY_RECORDS<Today::YesterdayPitcherRecord>>;
struct A_TODAY_LIVE_ONE_PICK_PLAYER_LIST {
    int32_t totalPickCount = 0;  // users who have picked today
    PACKET(43106, totalPickCount)
};

struct R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE {
    int32_t playerTID = 0;
    PACKET(43109, playerTID)
};
struct A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE {
    DateTime pickDate;
    int32_t playerTID = 0;
    PACKET(43110, pickDate, playerTID)
};

struct R_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING {
    PACKET(43111)
};
struct A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING {
    struct Row {
        int32_t userID = 0, userEmblem = 0, userRank = 0, userPoint = 0;
        std::string userName;
        WIRE(userID, userEmblem, userRank, userPoint, userName)
    };
    std::vector<Row> rows;
    PACKET(43112, rows)
};

// How the last week ended.
struct E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD {
    int32_t playWeek = 0, rank = 0, rewardTID = 0, rewardCount = 0;
    std::vector<TODAY_PICKS::Pick> picks;
    PACKET(43113, playWeek, rank, rewardTID, rewardCount, picks)
};
}  // namespace Net
