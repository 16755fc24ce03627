/*
 * Shows the gap between two players instead of their ratings, using the slots and colours of the
 * base class. Names aren't written here.
 */
#include "ui/widgets/cards/UnitStatHigherUI.h"

#include "cards/PlayerBase.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UnitStatHigherUI)

void UnitStatHigherUI::Apply(const Change& left, const Change& right) {
    for (auto& stat : stats())
        ApplyStatHigher(stat, GetStat(left, right, stat.statType), GetStat(right, left, stat.statType));
}

void UnitStatHigherUI::ApplyStatHigher(const UnitS::StatCompare& stat, int lValue, int rValue) {
    // Both sides get the same number: 80 against 72 writes 8 twice, and colour tells who leads.
    for (auto& text : {stat.txtLStat, stat.txtRStat}) UIUtil::SetText(text, ToText(std::abs(lValue - rValue)));
    // Against nobody there is nothing to be better at.
    if (stat.csLStat) stat.csLStat->SetColor(rValue < 1 ? lowState() : GetState(lValue, rValue));
    if (stat.csRStat) stat.csRStat->SetColor(lValue < 1 ? lowState() : GetState(rValue, lValue));
}
