#pragma once
#include "facts/missions/Achievement.h"
#include "facts/missions/Hof.h"
#include "protocol/packets/As.h"

// The long ways, and the hall of fame.
namespace Net {
struct R_MISSION_ACHIEVEMENT_INFO {
    PACKET(29200)
};
struct A_MISSION_ACHIEVEMENT_INFO {
    std::vector<Achievement::ItemPacket> groups;
    PACKET(29201, groups)
};

using R_MISSION_ACHIEVEMENT_REWARD = As<29202, Achievement::RewardSerialize>;
using A_MISSION_ACHIEVEMENT_REWARD = As<29203, Achievement::RewardPacket>;

struct E_MISSION_ACHIEVEMENT_CLEAR {
    struct Step {
        uint8_t group = 0, rewardStep = 0;  // the step after it is done
        WIRE(group, rewardStep)
    };

    std::vector<Step> steps;
    PACKET(29007, steps)
};

struct R_MISSION_HOF_MY_INFO {
    int32_t seasonDiff = 0;
    PACKET(29300, seasonDiff)
};
using A_MISSION_HOF_MY_INFO = As<29301, Hof::PacketData::MyInfoList>;

struct R_MISSION_HOF {
    int32_t subCategoryID = 0, recordType = 0, seasonDiff = 0;
    PACKET(29302, subCategoryID, recordType, seasonDiff)
};
struct A_MISSION_HOF {
    int32_t unused = 0;
    Hof::PacketData::OtherItemList others;
    PACKET(29303, unused, others)
};
}  // namespace Net
