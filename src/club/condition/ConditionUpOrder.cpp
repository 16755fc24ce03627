#include "club/condition/ConditionUpOrder.h"

#include "cards/PlayerBase.h"

bool ConditionUpOrder::Has(const Shared<PlayerBase>& card) const {
    return std::ranges::find(lstSel, card) != lstSel.end();
}

bool ConditionUpOrder::Toggle(const Shared<PlayerBase>& card) {
    if (card->condition.isMax()) return false;
    if (card->conditionState() >= selCondition) selCondition = ConditionState::Max;
    if (std::erase(lstSel, card) > 0) return false;
    lstSel.push_back(card);
    return true;
}

void ConditionUpOrder::SetGroup(const PlayerList& lineup, ConditionState condition, bool isChosen) {
    if (condition >= selCondition) selCondition = ConditionState::Max;
    for (auto& card : lineup)
        if (card->conditionState() == condition && Has(card) != isChosen) Toggle(card);
}

void ConditionUpOrder::ToggleTarget(ConditionState target) {
    selCondition = target == selCondition ? ConditionState::Max : target;
    std::erase_if(lstSel, [this](auto& card) { return card->conditionState() >= selCondition; });
}

int ConditionUpOrder::GetConditionCount(ConditionState condition) const {
    return int(std::ranges::count_if(lstSel, [&](auto& card) { return card->conditionState() == condition; }));
}

int ConditionUpOrder::GetUseCount() const {
    if (selCondition == ConditionState::Max) return 0;
    int steps = 0;
    for (auto& card : lstSel) steps += std::max(+selCondition - +card->conditionState(), 0);
    return steps;
}

bool ConditionUpOrder::isAbleUp() const {
    int needed = GetUseCount();
    return needed > 0 && needed <= haveItemCount;
}
