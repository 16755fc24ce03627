/*
 * Sets two players' ratings against each other, with a text, a bar and a colour for each side.
 * Both forms of Apply get the two values for each slot and pass them to ApplyStatCompare, which
 * calls ShowSide once for each side. They differ in the position used and in how a missing player
 * counts.
 */
#include "ui/widgets/cards/UnitStatCompareUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/StatKeys.h"

namespace UnitS {
RECORD(StatCompare)
bool StatCompare::Read(std::string_view text) { return KindOf<decltype(statType)>().Read(&statType, text); }
}  // namespace UnitS
COMPONENT(UnitStatCompareUI)

void UnitStatCompareUI::Apply(const Shared<PlayerBase>& lpb, const Shared<PlayerBase>& rpb, UnitEnum::Length length) {
    if (!lpb) return;
    for (auto& stat : mStats) {
        // A missing right player counts as 0, not -1, so a left rating above 0 is coloured as the
        // higher.
        ApplyStatCompare(stat, UnitUtil::GetStat(lpb.get(), stat.statType, lpb->position()),
                         UnitUtil::GetStat(rpb.get(), stat.statType, lpb->position()));
        UIUtil::SetText(stat.txtName, Manage::Utility::GetStatName(stat.statType, length));
    }
}

// The position matters for D_Position alone. When the other side has no player or no position, the
// player's own is used.
int UnitStatCompareUI::GetStat(const Change& player, const Change& other, UnitEnum::PlayerStat stat) {
    bool hasPlace = other.player && other.position != PlayerPosition::Max;
    return UnitUtil::GetStat(player.player.get(), stat, hasPlace ? other.position : player.position);
}

void UnitStatCompareUI::Apply(const Change& left, const Change& right, UnitEnum::Length length) {
    for (auto& stat : mStats) {
        // -1 marks an empty side, and GetState then colours both sides as equal.
        ApplyStatCompare(stat, left.player ? GetStat(left, right, stat.statType) : -1,
                         right.player ? GetStat(right, left, stat.statType) : -1);
        UIUtil::SetText(stat.txtName, Manage::Utility::GetStatName(stat.statType, length));
    }
}

ColorSetter::State UnitStatCompareUI::GetState(int value1, int value2) const {
    // The sign is checked before the values are compared, so that -1 never loses to a real rating.
    if (value1 < 0 || value2 < 0 || value1 == value2) return mEqual;
    return value1 > value2 ? mHigh : mLow;
}

void UnitStatCompareUI::ShowSide(const Ref<Text>& text, const Ref<Slider>& bar, const Ref<ColorSetter>& colors,
                                 int value, int other) {
    UIUtil::SetText(text, value < 1 ? "-" : ToText(value));
    // A rating of 85 fills 0.85 of the bar; one below 1 shows "-" and still fills 0.2.
    UIUtil::SetSlider(bar, value < 1 ? 0.2f : float(value) * 0.01f);
    if (colors) colors->SetColor(GetState(value, other));
}

void UnitStatCompareUI::ApplyStatCompare(const UnitS::StatCompare& stat, int lValue, int rValue) {
    ShowSide(stat.txtLStat, stat.sldLStat, stat.csLStat, lValue, rValue);
    // The values change places, so each side is coloured from its own point of view.
    ShowSide(stat.txtRStat, stat.sldRStat, stat.csRStat, rValue, lValue);
}
