#pragma once
#include <algorithm>
#include <vector>

// A row of a table that chooses a motion: its Result fits where all of its conditions hold.
template <class Type>
struct MotionCondition {
    struct Condition {
        Type ConditionType{};
        int ConditionParam = 0;
    };
    int Index = 0;
    int Result = 0;  // the motion's key
    std::vector<Condition> conditions;

    // holds(type, parameter)
    template <class Holds>
    bool Fits(Holds holds) const {
        return std::ranges::all_of(conditions,
                                   [&](auto& each) { return holds(each.ConditionType, each.ConditionParam); });
    }

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(Index, Result);
        ReadConditions(cells);
    }

    template <class AnyCells>
    void ReadConditions(AnyCells& cells) {
        int Count = 0;
        cells.Read(Count);
        for (int i = 0; i < Count; ++i) {
            Condition& condition = conditions.emplace_back();
            cells.Read(condition.ConditionType, condition.ConditionParam);
        }
    }
};
