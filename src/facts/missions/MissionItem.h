#pragma once
#include <algorithm>
#include <string>
#include <vector>

#include "runtime/base/Enum.h"

// Something to be done so many times.
struct MissionItem {
    NESTED_ENUM(State, None, Clear, Unlock, Lock, CompleteLock)  // to be paid; still counting; not yet open; paid
    struct Reward {
        int itemTID = 0;
        int64_t itemCount = 0;
    };

    MissionItem(int currentCount = 0, int maxCount = 0) : currentCount(currentCount), maxCount(maxCount) {}
    MissionItem(const MissionItem&) = default;
    MissionItem& operator=(const MissionItem&) = default;
    virtual ~MissionItem() = default;

    virtual std::string title() const;
    virtual std::string description() const;
    virtual void SetCount(int count) { currentCount = count; }

    int currentCountClampMax() const { return std::min(currentCount, maxCount); }
    int percentage() const;
    State state() const;

    // Opens it again, should it have been paid.
    void Apply(int count, int max, int titleID, int descID, int moveID, std::vector<Reward> rewards, bool locked);
    void Lock();  // not one that is done
    void Unlock();
    void CompleteLock() { isCompleteLock = true; }
    void AddCount();

    bool isLock = false, isCompleteLock = false;
    int titleStringID = 0, descStringID = 0;
    int moveSceneTID = 0;
    int currentCount, maxCount;
    std::vector<Reward> lstReward;
};
