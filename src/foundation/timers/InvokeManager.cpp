/*
 * Keeps delayed calls in one list and counts the elapsed time of each up to its due time. Update
 * and FixedStep both go through Step, which advances just the calls of its own type. Cancelling by
 * key only sets a flag, and the entry leaves the list at the end of the next step of either type.
 */
#include "foundation/timers/InvokeManager.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Guard.h"

void InvokeManager::Add(std::string_view key, Action<> action, double time, UpdateType update, bool isRepeat) {
    CancelInvoke(key);
    invokes.push_back(
        std::make_shared<InvokeData>(InvokeData{update, std::string(key), time, std::move(action), isRepeat}));
}

void InvokeManager::Add(std::string_view key, Action<Param> action, Param param, double time, UpdateType update,
                        bool isRepeat) {
    Add(
        key, [action, param] { action(param); }, time, update, isRepeat);
}

void InvokeManager::CancelInvoke(std::string_view key) {
    for (auto& invoke : invokes)
        if (invoke->invokeKey == key) invoke->isEnd = true;
}

bool InvokeManager::Contain(std::string_view key) const {
    return std::any_of(invokes.begin(), invokes.end(), [&](auto& invoke) { return invoke->invokeKey == key; });
}

void InvokeManager::Update() { Step(UpdateType::None, Clock::Delta()); }
void InvokeManager::FixedStep() { Step(UpdateType::Fixed, Clock::step); }

void InvokeManager::Step(UpdateType type, double time) {
    // By index: a call may add others, which are reached in this same step, or cancel them all.
    for (size_t i = 0; i < invokes.size(); ++i) {
        // The copied pointer keeps the entry alive while its call runs, even if that call clears
        // the list or makes it grow.
        auto invoke = invokes[i];
        if (invoke->updateType != type || invoke->isEnd) continue;
        invoke->deltaTime += time;
        if (invoke->deltaTime < invoke->invokeTime) continue;
        Guarded("the delayed call", invoke->invokeKey, [&] { invoke->invokeFunc(); });
        // The excess is dropped: a repeat of 1.0 stepped by 0.3 runs at 1.2 and then counts from 0
        // again.
        invoke->deltaTime = 0;
        if (!invoke->isRepeat) invoke->isEnd = true;
    }
    std::erase_if(invokes, [](auto& invoke) { return invoke->isEnd; });
}
