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
    PACKET(20600, gameIndex)
};
struct A_ACCOUNT_PLAYBOARD_MASTERY {
    std::vector<MASTERY_POINT> points;
    std::vector<MASTERY_SKILL> skills;
    PACKET(20601, points, skills)
};

struct R_ACCOUNT_MASTERY_LEVELUP {
    int32_t gameIndex = 0, masteryTID = 0;
    int32_t level = 0;  // that the player sees, before it rises
    PACKET(20602, gameIndex, masteryTID, level)
};
struct A_ACCOUNT_MASTERY_LEVELUP {
    int32_t unused = 0, masteryTID = 0, nextMasteryLevel = 0;
    std::vector<MASTERY_POINT> points;
    PACKET(20603, unused, masteryTID, nextMasteryLevel, points)
};

struct R_ACCOUNT_MASTERY_PAGE_RESET {
    int32_t masteryPage = 0;
    PACKET(20604, masteryPage)
};
struct A_ACCOUNT_MASTERY_PAGE_RESET {
    int32_t page = 0, point = 0;
    std::vector<GAMEMONEY> wallet;
    PACKET(20605, page, point, wallet)
};
}  // namespace Net
