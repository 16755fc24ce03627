#pragma once
#include "facts/missions/RepeatMission.h"
#include "protocol/packets/As.h"
#include "protocol/packets/SharedBlocks.h"

// Missions of the day, week and month, and those that lead a new player through the game.
namespace Net {
struct MISSION_REWARD {
    int32_t itemTID = 0;
    int64_t itemCount = 0;
    WIRE(itemTID, itemCount)
};

struct R_MISSION_REPEATED_INFO {
    uint8_t termType = 0;
    PACKET(29000, termType)
};
struct A_MISSION_REPEATED_INFO {
    struct Mission {
        uint8_t role = 0, slotNumber = 0;
        int32_t missionTID = 0, clearCount = 0, clearCountMax = 0;
        bool isReceiveReward = false;
        WIRE(role, slotNumber, missionTID, clearCount, clearCountMax, isReceiveReward)
    };

    uint8_t termType = 0;
    int32_t dailyResetRemain = 0;  // seconds
    std::vector<Mission> missions;
    PACKET(29001, termType, dailyResetRemain, missions)
};

struct R_MISSION_REPEATED_RECV_REWARD {
    uint8_t termType = 0;
    std::vector<MissionRewardRequestParam> slots;
    PACKET(29002, termType, slots)
};
// The rewards follow each other without a number: as many for each slot as the table lists for its mission. Only who
// knows the slots can read them, after the rest.
struct A_MISSION_REPEATED_RECV_REWARD {
    struct Slot {
        uint8_t slotNumber = 0, unused = 0;
        WIRE(slotNumber, unused)
    };

    static constexpr uint16_t id = 29003;
    uint8_t termType = 0;
    std::vector<Slot> slots;
    uint8_t unused = 0;
    std::vector<MISSION_REWARD> rewards;

    template <class Archive>
    void Fields(Archive& archive) {
        archive(termType, slots, unused);
        for (auto& reward : rewards) archive(reward);
    }
};

struct R_MISSION_REPEATED_RESET {
    PACKET(29004)
};
struct A_MISSION_REPEATED_RESET {
    struct Mission {
        uint8_t slotNumber = 0;
        int32_t missionTID = 0, clearCount = 0, clearCountMax = 0;
        bool isReceiveReward = false;
        WIRE(slotNumber, missionTID, clearCount, clearCountMax, isReceiveReward)
    };

    uint8_t unused = 0;
    std::vector<Mission> missions;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(29005, unused, missions, spent, wallet)
};

struct E_MISSION_REPEATED_CLEAR {
    std::vector<int32_t> missionTIDs;
    PACKET(29006, missionTIDs)
};
struct E_MISSION_PROVIDER {
    std::vector<int32_t> achievements;  // of PlatformAchievementTBL
    PACKET(29010, achievements)
};

struct MISSION_GROW {
    int32_t seasonTID = 0, missionTID = 0, count = 0;
    uint8_t isClear = 0, isReceiveReward = 0;
    WIRE(seasonTID, missionTID, count, isClear, isReceiveReward)
};
struct E_MISSION_GROW_PROGRESS {
    MISSION_GROW mission;
    PACKET(29100, mission)
};
struct R_MISSION_GROW_REWARD {
    int32_t seasonTID = 0;
    PACKET(29101, seasonTID)
};
struct A_MISSION_GROW_REWARD {
    int32_t rewardedTID = 0;
    MISSION_GROW next;
    int64_t gainedExp = 0, accountExp = 0;
    int32_t itemTID = 0, itemCount = 0;
    PACKET(29102, rewardedTID, next, gainedExp, accountExp, itemTID, itemCount)
};

}  // namespace Net
