#pragma once
#include "protocol/packets/MissionPackets.h"

// The long ways, and the hall of fame.
namespace Net {
struct R_MISSION_ACHIEVEMENT_INFO {
    PACKET(PROTOCOL_TYPE::R_MISSION_ACHIEVEMENT_INFO)
};
struct A_MISSION_ACHIEVEMENT_INFO {
    struct Group {
        int32_t achievementGroup = 0;
        uint8_t rewardStep = 0;  // steps that were paid
        int32_t clearCount = 0;
        WIRE(achievementGroup, rewardStep, clearCount)
    };

    std::vector<Group> groups;
    PACKET(PROTOCOL_TYPE::A_MISSION_ACHIEVEMENT_INFO, groups)
};

struct ACHIEVEMENT_STEP {
    int32_t group = 0;
    uint8_t step = 0;
    WIRE(group, step)
};
struct R_MISSION_ACHIEVEMENT_REWARD {
    std::vector<ACHIEVEMENT_STEP> steps;
    PACKET(PROTOCOL_TYPE::R_MISSION_ACHIEVEMENT_REWARD, steps)
};
struct A_MISSION_ACHIEVEMENT_REWARD {
    std::vector<ACHIEVEMENT_STEP> steps;
    std::vector<MISSION_REWARD> rewards;
    PACKET(PROTOCOL_TYPE::A_MISSION_ACHIEVEMENT_REWARD, steps, rewards)
};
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
struct A_MISSION_HOF_MY_INFO {
    struct Record {
        int32_t TID = 0, record = 0;
        WIRE(TID, record)
    };

    std::vector<Record> season, total;
    PACKET(PROTOCOL_TYPE::A_MISSION_HOF_MY_INFO, season, total)
};
struct R_MISSION_HOF {
    int32_t subCategoryID = 0, recordType = 0, seasonDiff = 0;
    PACKET(PROTOCOL_TYPE::R_MISSION_HOF, subCategoryID, recordType, seasonDiff)
};
struct A_MISSION_HOF {
    struct Holder {
        int32_t accountID = 0;
        int64_t accountExp = 0;
        int32_t emblemTID = 0, TID = 0, record = 0;
        std::string accountName;
        WIRE(accountID, accountExp, emblemTID, TID, record, accountName)
    };

    int32_t unused = 0;
    std::vector<Holder> holders;
    PACKET(PROTOCOL_TYPE::A_MISSION_HOF, unused, holders)
};
}  // namespace Net
