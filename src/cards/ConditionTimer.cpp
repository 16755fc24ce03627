#include "cards/ConditionTimer.h"

#include "foundation/app/AppData.h"

static const bool conditionTimerAdded = AppData::Add(
    "ConditionTimer", {[] { ConditionTimer::Inst().Initialize(); }, [] { ConditionTimer::Inst().Destroy(); },
                       [] { ConditionTimer::Inst().OnUpdate(); }});

void ConditionTimer::Destroy() {
    actions.clear();
    timer = nullptr;
}

void ConditionTimer::OnStart(int timeSec) {
    if (!timer && timeSec > 0)
        timer = std::make_shared<ActionTimer>(
            timeSec, [this] { OnAction(); }, true);
}

void ConditionTimer::OnUpdate() {
    if (auto running = timer) running->Action();
}

void ConditionTimer::OnAction() {
    constexpr int day = 24 * 60 * 60;
    if (isExpire()) timer->Refresh(day, [this] { OnAction(); });
    for (const Action& entry : std::vector(actions)) entry.action();
}

void ConditionTimer::RemoveAction(Type type) {
    std::erase_if(actions, [&](auto& entry) { return entry.type == type; });
}
