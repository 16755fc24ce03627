#pragma once
#include "protocol/packets/As.h"

// A pass that gives something each day.
namespace Net {
// The player has one from now on.
struct E_MANAGE_GIVE_VIP {
    int32_t vipTID = 0, remainSec = 0;
    int32_t baseItemTID = 0;
    int64_t baseItemCount = 0;
    int32_t dayItemTID = 0;
    int64_t dayItemCount = 0;
    PACKET(45000, vipTID, remainSec, baseItemTID, baseItemCount, dayItemTID, dayItemCount)
};

struct R_VIP_INFO {
    int32_t vipTID = 0;
    PACKET(20226, vipTID)
};
struct A_VIP_INFO {
    int32_t tID = 0, currStep = 0, remainSec = 0;
    std::vector<int32_t> checkDays;  // that he has had his reward of
    PACKET(20227, tID, currStep, remainSec, checkDays)
};

struct VIPReward {
    int32_t tID = 0, currStep = 0, rewardTID = 0;
    int64_t rewardCount = 0;
    WIRE(tID, currStep, rewardTID, rewardCount)
};
using E_VIP_REWARD_RECV = As<20228, VIPReward>;
}  // namespace Net
