#pragma once
#include <memory>
#include <vector>

#include "foundation/Singleton.h"
#include "foundation/timers/ActionTimer.h"
#include "runtime/base/Enum.h"

// Calls when the server's day changes, and players wake up in another condition.
class ConditionTimer : public Singleton<ConditionTimer> {
public:
    NESTED_ENUM(Type, MyClub_Player, Max)

    struct Action {
        Type type{};
        ::Action<> action;
    };

    void Initialize() { actions.clear(); }
    void Destroy();
    void OnStart(int timeSec);  // until the day changes; nothing while it is running
    void OnUpdate();
    void OnAction();
    void AddAction(Action action) { actions.push_back(std::move(action)); }
    void RemoveAction(Type type);

    ExpireTimer remainingTime() const { return timer ? timer->remainTimer : ExpireTimer(); }
    bool isExpire() const { return timer && timer->isExpire(); }

private:
    friend Singleton;
    ConditionTimer() = default;

    std::vector<Action> actions;
    std::shared_ptr<ActionTimer> timer;
};
