#include "cards/Condition.h"

#include "cards/tables/ConditionTables.h"

void Condition::Apply(int tID, int newAddCount, int today) {
    conditionData = PlayerConditionTBL::GetData(tID);
    Refresh(newAddCount, today);
}

void Condition::Refresh(int newAddCount, int today) {
    dayOfWeek = today;
    state = GetDayCondition(today).value_or(ConditionState::Normal);
    AddCount(newAddCount);
}

void Condition::AddCount(int newAddCount) {
    addCount = newAddCount;
    SetState(int64_t(state) + addCount);
}

Condition Condition::Clone() const {
    Condition clone;
    clone.Apply(conditionData ? conditionData->tID : 0, addCount, dayOfWeek);
    return clone;
}

std::optional<ConditionState> Condition::GetDayCondition(int day) const {
    if (!conditionData || size_t(day) >= conditionData->weekly.size()) return {};
    return conditionData->weekly[size_t(day)];
}

bool Condition::isNeedUp() const {
    return !isMax() && +state <= ConditionCommonDefineTBL::GetData(ConditionCommonDefineData::NeedUp);
}

bool Condition::isUseUp() const { return GetDayCondition(dayOfWeek) == state; }

// Steps come from the server and from tables.
void Condition::SetState(int64_t step) {
    state = ConditionState(std::clamp(step, int64_t(ConditionState::Worst), int64_t(ConditionState::Best)));
}
