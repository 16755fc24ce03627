#include "facts/missions/MissionItem.h"

#include "cards/utility/TextUtility.h"

std::string MissionItem::title() const { return std::string(Manage::Utility::GetString(titleStringID)); }

std::string MissionItem::description() const { return Manage::Utility::GetStringFormat(descStringID, maxCount); }

int MissionItem::percentage() const {
    return maxCount < 1 ? 0 : int(float(currentCountClampMax()) / float(maxCount) * 100);
}

MissionItem::State MissionItem::state() const {
    if (isCompleteLock) return State::CompleteLock;
    if (isLock) return State::Lock;
    return currentCount < maxCount ? State::Unlock : State::Clear;
}

void MissionItem::Apply(int count, int max, int titleID, int descID, int moveID, std::vector<Reward> rewards,
                        bool locked) {
    currentCount = count;
    maxCount = max;
    titleStringID = titleID;
    descStringID = descID;
    moveSceneTID = moveID;
    lstReward = std::move(rewards);
    isLock = locked;
    isCompleteLock = false;
}

void MissionItem::Lock() {
    if (state() == State::Unlock) isLock = true;
}

void MissionItem::Unlock() {
    if (state() == State::Lock) isLock = false;
}

void MissionItem::AddCount() { currentCount = std::max(0, std::min(currentCount + 1, maxCount)); }
