#pragma once
#include <optional>

#include "cards/ConditionState.h"
#include "runtime/object/Shared.h"

struct PlayerConditionData;

// How a player feels today. Each has good and bad days of the week; help lifts him by some steps.
class Condition {
public:
    void Apply(int tID, int addCount, int today);  // another week
    void Refresh(int addCount, int today);
    void AddCount(int addCount);  // from how he feels now
    void Reset() { *this = {}; }
    Condition Clone() const;  // the same week, day and help; a state that was set by hand is lost

    ConditionState State() const { return state; }
    void SetState(ConditionState newState) { SetState(int64_t(newState)); }
    std::optional<ConditionState> GetDayCondition(int day) const;  // none without a week

    bool IsToday(int day) const { return day == dayOfWeek; }
    bool isValid() const { return bool(conditionData); }
    bool isMax() const { return state >= ConditionState::Best; }
    bool isNeedUp() const;
    bool isUseUp() const;  // no help is in effect

    int dayOfWeek = -1;  // of the state; 0 is Sunday
    int addCount = 0;

private:
    void SetState(int64_t step);

    ConditionState state = ConditionState::Normal;
    Row<PlayerConditionData> conditionData;
};
