#pragma once
#include "protocol/packets/SharedBlocks.h"

namespace Net {
// The points left on a page: Club, League and Roleplaying, always in this order.
struct MASTERY_POINT {
    int32_t page = 0, point = 0;
    WIRE(page, point)
};
struct MASTERY_SKILL {
    int32_t skillTID = 0, listTID = 0, level = 0;
    WIRE(skillTID, listTID, level)
};

struct R_ACCOUNT_PLAYBOARD_MASTERY {
    int32_t gameIndex = 0;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_PLAYBOARD_MASTERY, gameIndex)
};
struct A_ACCOUNT_PLAYBOARD_MASTERY {
    std::vector<MASTERY_POINT> points;
    std::vector<MASTERY_SKILL> skills;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_PLAYBOARD_MASTERY, points, skills)
};

struct R_ACCOUNT_MASTERY_LEVELUP {
    int32_t gameIndex = 0, masteryTID = 0;
    int32_t level = 0;  // that the player sees, before it rises
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_MASTERY_LEVELUP, gameIndex, masteryTID, level)
};
struct A_ACCOUNT_MASTERY_LEVELUP {
    int32_t unused = 0, masteryTID = 0, nextMasteryLevel = 0;
    std::vector<MASTERY_POINT> points;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_MASTERY_LEVELUP, unused, masteryTID, nextMasteryLevel, points)
};

struct R_ACCOUNT_MASTERY_PAGE_RESET {
    int32_t masteryPage = 0;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_MASTERY_PAGE_RESET, masteryPage)
};
struct A_ACCOUNT_MASTERY_PAGE_RESET {
    int32_t page = 0, point = 0;
    std::vector<GAMEMONEY> wallet;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_MASTERY_PAGE_RESET, page, point, wallet)
};
}  // namespace Net
