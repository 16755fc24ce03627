#pragma once
#include <vector>

#include "facts/missions/MissionType.h"
#include "foundation/timers/ExpireTimer.h"
#include "net/wire/Fields.h"
#include "runtime/object/Shared.h"
#include "runtime/object/Signal.h"

struct MissionRepeatTBLData;

// A mission whose reward is asked for.
struct MissionRewardRequestParam {
    uint8_t TID = 0;  // its slot
    uint8_t role = 0;
    WIRE(role, TID)
};

// The missions of the day, week and month, as the service deals them.
struct RepeatMission {
    static inline Signal changed;

    struct Item {
        using TermType = MissionTermType;
        using Role = MissionRole;
        NESTED_ENUM(State, None, EligibleReward, OnGoing, Completed)

        State missionState() const;
        int progress() const;  // in percent; -1 when nothing is asked for
        int rewardCount() const;
        MissionRewardRequestParam claim() const { return {uint8_t(uiSlotNum), uint8_t(role)}; }

        Role role{};
        TermType termType{};
        int uiSlotNum = 0;
        Row<MissionRepeatTBLData> missionTBLData;  // none for one that this game doesn't know
        int taskCount = 0, maxTaskCount = 0;
        bool isRewardReceived = false;
    };

    // The missions of that term are dealt anew.
    void SetDailyMissionInfo(Item::TermType termType, int dailyResetRemain);
    void AddMission(Item::Role role, Item::TermType termType, int slotNumber, int TID, int clearCount,
                    int clearCountMax, bool isReceiveReward);
    // The main ones first; then what can be taken, what goes on, and what was paid.
    std::vector<Item> GetMissionList(Item::TermType termType) const;
    const Item* FindMissionBySlotNumber(int slotNum) const;
    std::vector<MissionRewardRequestParam> eligibleRewardSlotNumberList() const;  // of the term that is looked at

    std::vector<Item> missionList;  // of all terms that were looked at
    ExpireTimer dailyResetExpire;
    Item::TermType currSelectTermType = Item::TermType::Daily;
};
