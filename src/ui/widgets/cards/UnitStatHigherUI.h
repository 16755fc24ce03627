#pragma once
#include "ui/widgets/cards/UnitStatCompareUI.h"

// By how much one of two players is better, rating by rating.
class UnitStatHigherUI : public UnitStatCompareUI {
public:
    void Apply(const Change& left, const Change& right);
    void ApplyStatHigher(const UnitS::StatCompare& stat, int lValue, int rValue);

    FIELDS(UnitStatCompareUI)
};
