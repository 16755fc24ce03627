/*
 * Shows one rating as a bar, or its gain over a base as an arc. The Apply forms read the rating
 * and work out a rate, and SetUIs writes name, value and fill. The arc form also turns the slider,
 * so that the fill begins where the base ends.
 */
#include "ui/widgets/cards/UnitStatSliderUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "engine/core/GameGlobal.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

namespace UnitS {
RECORD(StatSlider)
}
COMPONENT(UnitStatSliderUI)

using Manage::Utility::GetStatName;

float UnitStatSliderUI::GetRate(int statValue) {
    if (statValue < 0) return float(GameGlobal::minStatusLimit());
    // With a limit of 120, a rating of 90 gives 0.75. The floor of 1 keeps a limit of 0 from
    // dividing by zero.
    return float(statValue) / float(std::max(GameGlobal::maxStatusLimit(), 1));
}

void UnitStatSliderUI::Apply(const Shared<PlayerBase>& pBase, PlayerStat stat) {
    if (pBase) SetUIs(GetStatName(stat), pBase->GetStat(stat), GetRate(pBase->GetStat(stat)));
}

void UnitStatSliderUI::Apply(const Shared<PlayerBase>& pBase, PlayerDetailStat stat) {
    if (pBase) SetUIs(GetStatName(stat), pBase->GetStat(stat), GetRate(pBase->GetStat(stat)));
}

// The ring is once around for the maximum; what lies over the maximum is counted on a ring of its own.
void UnitStatSliderUI::Apply(const Shared<PlayerBase>& pBase, PlayerStat stat, int baseStat) {
    if (!pBase) return;
    int value = pBase->GetStat(stat), max = GameGlobal::maxStatusLimit();
    // Were max 100 and overStatLimit 150, over would be 50 and whole 100; both are at least 1, as
    // they divide below.
    float over = float(std::max(GameGlobal::overStatLimit() - max, 1)), whole = float(std::max(max, 1));
    // A negative part counts as nothing, so a rating below its base gives no arc.
    auto partOf = [](int part, float all) { return float(std::max(part, 0)) / all; };
    float rate, angle;
    if (baseStat > max) {
        // With those limits, base 110 and value 120 give a rate of 10/50 = 0.2, beginning at 72
        // degrees.
        rate = partOf(value - baseStat, over);
        angle = float(baseStat - max) / over * 360;
    } else {
        // Each stretch is measured on its own scale: base 80 and value 110 give 20/100 + 10/50 =
        // 0.4, beginning at 288 degrees.
        rate = partOf(std::min(value, max) - baseStat, whole) + partOf(value - max, over);
        angle = float(baseStat) / whole * 360;
    }
    SetUIs(GetStatName(stat), value, rate, angle);
}

void UnitStatSliderUI::SetUIs(std::string_view name, int value, float rate) {
    UIUtil::SetText(slider.text_Name, name);
    UIUtil::SetText(slider.text_Value, ToText(value));
    UIUtil::SetSlider(slider.slider, rate);
}

void UnitStatSliderUI::SetUIs(std::string_view name, int value, float rate, float angle) {
    SetUIs(name, value, rate);
    // The form without an angle doesn't turn the slider back, so it keeps this rotation.
    if (slider.slider) slider.slider->object().SetRotation(Quat(glm::radians(Vec3(0, 0, 0.5f - angle))));
}

void UnitStatSliderUI::SetColor(ColorSetter::State state) {
    if (slider.colorSetter) slider.colorSetter->SetColor(state);
}
