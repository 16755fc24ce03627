#pragma once
#include "net/wire/Fields.h"

// A pass that gives something each day.
namespace Net {
// The player has one from now on.
struct E_MANAGE_GIVE_VIP {
    int32_t vipTID = 0, remainSec = 0;
    int32_t baseItemTID = 0;
    int64_t baseItemCount = 0;
    int32_t dayItemTID = 0;
    int64_t dayItemCount = 0;
    PACKET(PROTOCOL_TYPE::E_MANAGE_GIVE_VIP, vipTID, remainSec, baseItemTID, baseItemCount, dayItemTID, dayItemCount)
};

struct R_VIP_INFO {
    int32_t vipTID = 0;
    PACKET(PROTOCOL_TYPE::R_VIP_INFO, vipTID)
};
struct VIPInfo {
    int32_t tID = 0, currStep = 0, remainSec = 0;
    std::vector<int32_t> checkDays;  // that he has had his reward of
    PACKET(PROTOCOL_TYPE::A_VIP_INFO, tID, currStep, remainSec, checkDays)
};

struct VIPReward {
    int32_t tID = 0, currStep = 0, rewardTID = 0;
    int64_t rewardCount = 0;
    PACKET(PROTOCOL_TYPE::E_VIP_REWARD_RECV, tID, currStep, rewardTID, rewardCount)
};
}  // namespace Net
