#include "facts/lobby/BehaviorFlagManager.h"

void BehaviorFlagManager::PutupFlag(BehaviorFlag flag) {
    currentBehaviorFlag = flag;
    if (auto found = dicFlags.find(flag); found != dicFlags.end())
        found->second = {found->second.completeCallCount, true};
}

void BehaviorFlagManager::AddConditionCount(BehaviorFlag flag) {
    changed.Raise();
    auto found = dicFlags.find(flag);
    if (flag != currentBehaviorFlag || found == dicFlags.end()) return;
    auto& behavior = found->second;
    if (behavior.isOn && behavior.currCallCount < behavior.completeCallCount) ++behavior.currCallCount;
}

bool BehaviorFlagManager::AbleToFlagLower(BehaviorFlag flag) const {
    auto found = dicFlags.find(flag);
    return found != dicFlags.end() && found->second.currCallCount == found->second.completeCallCount;
}

void BehaviorFlagManager::LowerFlag(BehaviorFlag flag) {
    if (auto found = dicFlags.find(flag); found != dicFlags.end()) found->second = {found->second.completeCallCount};
    currentBehaviorFlag = BehaviorFlag::NONE;
}
