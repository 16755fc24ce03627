#pragma once
#include "facts/missions/Achievement.h"
#include "facts/missions/Hof.h"
#include "protocol/packets/As.h"

// The long ways, and the hall of fame.
namespace Net {
struct R_MISSION_ACHIEVEMENT_INFO {
    PACKET(PROTOCOL_TYPE::R_MISSION_ACHIEVEMENT_INFO)
};
struct A_MISSION_ACHIEVEMENT_INFO {
    std::vector<Achievement::ItemPacket> groups;
    PACKET(PROTOCOL_TYPE::A_MISSION_ACHIEVEMENT_INFO, groups)
};

using R_MISSION_ACHIEVEMENT_REWARD = As<PROTOCOL_TYPE::R_MISSION_ACHIEVEMENT_REWARD, Achievement::RewardSerialize>;
using A_MISSION_ACHIEVEMENT_REWARD = As<PROTOCOL_TYPE::A_MISSION_ACHIEVEMENT_REWARD, Achievement::RewardPacket>;

struct E_MISSION_ACHIEVEMENT_CLEAR {
    struct Step {
        uint8_t group = 0, rewardStep = 0;  // the step after it is done
        WIRE(group, rewardStep)
    };

    std::vector<Step> steps;
    PACKET(PROTOCOL_TYPE::E_MISSION_ACHIEVEMENT_CLEAR, steps)
};

struct R_MISSION_HOF_MY_INFO {
    int32_t seasonDiff = 0;
    PACKET(PROTOCOL_TYPE::R_MISSION_HOF_MY_INFO, seasonDiff)
};
using A_MISSION_HOF_MY_INFO = As<PROTOCOL_TYPE::A_MISSION_HOF_MY_INFO, Hof::PacketData::MyInfoList>;

struct R_MISSION_HOF {
    int32_t subCategoryID = 0, recordType = 0, seasonDiff = 0;
    PACKET(PROTOCOL_TYPE::R_MISSION_HOF, subCategoryID, recordType, seasonDiff)
};
struct A_MISSION_HOF {
    int32_t unused = 0;
    Hof::PacketData::OtherItemList others;
    PACKET(PROTOCOL_TYPE::A_MISSION_HOF, unused, others)
};
}  // namespace Net
