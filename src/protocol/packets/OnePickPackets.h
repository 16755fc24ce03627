#pragma once
#include "protocol/packets/As.h"

// The player of the day: who can be picked, who was, and how all stand this week. Players are named by the person.
namespace Net {
struct R_TODAY_LIVE_ONE_PICK_PLAYER_LIST {
    PACKET(PROTOCOL_TYPE::R_TODAY_LIVE_ONE_PICK_PLAYER_LIST)
};
// These three come before the answer.
struct E_TODAY_LIVE_ONE_PICK_PLAYER_LIST {
    struct Player {
        int32_t playerTID = 0, point = 0, pickCount = 0;
        WIRE(playerTID, point, pickCount)
    };
    std::vector<Player> players;
    PACKET(PROTOCOL_TYPE::E_TODAY_LIVE_ONE_PICK_PLAYER_LIST, players)
};
struct E_TODAY_LIVE_ONE_PICK_HITTER_RECORD {  // yesterday's
    struct Line {
        int32_t playerTID = 0, turn = 0, pa = 0, ab = 0, rbi = 0, run = 0, h1 = 0, h2 = 0, h3 = 0, hr = 0;
        int32_t sb = 0, bb = 0, kk = 0, err = 0;
        WIRE(playerTID, turn, pa, ab, rbi, run, h1, h2, h3, hr, sb, bb, kk, err)
    };
    std::vector<Line> lines;
    PACKET(PROTOCOL_TYPE::E_TODAY_LIVE_ONE_PICK_HITTER_RECORD, lines)
};
struct E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD {
    struct Line {
        int32_t playerTID = 0, pos = 0, start = 0;
        Ascii wls;
        int32_t hold = 0;
        Ascii inn;
        int32_t inn2 = 0, hit = 0, hr = 0, bb = 0, r = 0, kk = 0;
        WIRE(playerTID, pos, start, wls, hold, inn, inn2, hit, hr, bb, r, kk)
    };
    std::vector<Line> lines;
    PACKET(PROTOCOL_TYPE::E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD, lines)
};
struct A_TODAY_LIVE_ONE_PICK_PLAYER_LIST {
    int32_t totalPickCount = 0;  // users who have picked today
    PACKET(PROTOCOL_TYPE::A_TODAY_LIVE_ONE_PICK_PLAYER_LIST, totalPickCount)
};

struct R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE {
    int32_t playerTID = 0;
    PACKET(PROTOCOL_TYPE::R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE, playerTID)
};
struct A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE {
    DateTime pickDate;
    int32_t playerTID = 0;
    PACKET(PROTOCOL_TYPE::A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE, pickDate, playerTID)
};

struct R_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING {
    PACKET(PROTOCOL_TYPE::R_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING)
};
struct A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING {
    struct Row {
        int32_t userID = 0, userEmblem = 0, userRank = 0, userPoint = 0;
        std::string userName;
        WIRE(userID, userEmblem, userRank, userPoint, userName)
    };
    std::vector<Row> rows;
    PACKET(PROTOCOL_TYPE::A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING, rows)
};

// How the last week ended.
struct E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD {
    struct Pick {
        DateTime pickDate;
        int32_t playerTID = 0, point = 0, isToday = 0;
        bool isMatchProgress = false;
        WIRE(pickDate, playerTID, point, isToday, isMatchProgress)
    };
    int32_t playWeek = 0, rank = 0, rewardTID = 0, rewardCount = 0;
    std::vector<Pick> picks;
    PACKET(PROTOCOL_TYPE::E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD, playWeek, rank, rewardTID, rewardCount, picks)
};
}  // namespace Net
