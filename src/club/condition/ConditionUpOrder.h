#pragma once
#include "cards/ConditionState.h"
#include "cards/PlayerBaseList.h"

// Whose day is to be lifted, and how far. Each step of each card takes one item. While there is a target, all chosen
// cards are below it.
struct ConditionUpOrder {
    bool Has(const Shared<PlayerBase>& card) const;
    bool Toggle(const Shared<PlayerBase>& card);  // true when it is chosen now; one at its best never is
    void SetGroup(const PlayerList& lineup, ConditionState condition, bool isChosen);  // all who feel like that
    void ToggleTarget(ConditionState target);

    int GetConditionCount(ConditionState condition) const;  // of the chosen
    int GetUseCount() const;
    bool isAbleUp() const;

    PlayerList lstSel;                                  // as they were chosen
    ConditionState selCondition = ConditionState::Max;  // Max: no target
    int64_t haveItemCount = 0;
};
