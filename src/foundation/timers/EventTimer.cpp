/*
 * Keeps the waiting actions in a list and lets each look at its timer once per update. Callbacks
 * may add or remove actions meanwhile, so the loop walks by the member next, which RemoveWhere
 * corrects. Actions whose timer has stopped are taken out right after their turn.
 */
#include "foundation/timers/EventTimer.h"

EventTimer::Action::Action(int eventID, int expireSec, ::Action<> onAction, bool isRepeat)
    : eventID(eventID), timer(expireSec, std::move(onAction), isRepeat) {}

EventTimer::Action::Action(int eventID, int expireSec, int extraValue, ::Action<int> onActionExtra, bool isRepeat)
    : eventID(eventID), extraValue(extraValue), timer(expireSec, extraValue, std::move(onActionExtra), isRepeat) {}

void EventTimer::Destroy() {
    actions_.clear();
    next = 0;
}

void EventTimer::OnUpdate() {
    for (next = 0; next < actions_.size();) {
        // The copied pointer keeps the action alive even if its own callback removes it from the
        // list. An action added by a callback still gets its turn in this update, as the size is
        // read anew.
        auto action = actions_[next++];
        action->Update();
        // Compares addresses and not ids, since others may wait under the same id.
        if (!action->timer.isStart) RemoveWhere([&](auto& other) { return &other == action.get(); });
    }
}

void EventTimer::AddAction(int eventID, int expireSec, ::Action<> action, bool isRepeat) {
    if (!IsSame(eventID)) actions_.push_back(std::make_shared<Action>(eventID, expireSec, std::move(action), isRepeat));
}

// Unlike the one above it does not look for the id, so adding the same id and extra value twice
// gives two actions.
void EventTimer::AddAction(int eventID, int expireSec, int extraValue, ::Action<int> actionExtra, bool isRepeat) {
    if (actionExtra)
        actions_.push_back(std::make_shared<Action>(eventID, expireSec, extraValue, std::move(actionExtra), isRepeat));
}

bool EventTimer::IsSame(int eventID) const {
    return std::any_of(actions_.begin(), actions_.end(), [&](auto& action) { return action->IsSame(eventID); });
}

void EventTimer::RemoveAction(int eventID) {
    RemoveWhere([&](const Action& action) { return action.IsSame(eventID); });
}

void EventTimer::RemoveAction(int eventID, int extraValue) {
    RemoveWhere([&](const Action& action) { return action.IsSame(eventID) && action.extraValue == extraValue; });
}

template <class Test>
void EventTimer::RemoveWhere(Test test) {
    for (size_t i = 0; i < actions_.size();) {
        if (!test(*actions_[i])) {
            ++i;
            continue;
        }
        actions_.erase(actions_.begin() + long(i));
        // Keeps the update from skipping one: with next at 3, erasing index 0 moves the action at
        // 3 to 2, and next follows it.
        if (i < next) --next;
    }
}
