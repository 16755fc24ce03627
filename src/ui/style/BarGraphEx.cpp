/*
 * Puts a number on a slider and, when asked, into a label, and gives the label, the fill and the
 * handle the colours of one state.
 */
#include "ui/style/BarGraphEx.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UIColorGroup.h"

COMPONENT(BarGraphEx)

float BarGraphEx::value() const { return slider ? slider->Value() : 0; }

void BarGraphEx::SetString(std::string_view text) { UIUtil::SetText(label_Value, text); }

void BarGraphEx::SetValue(float min, float max, float value, bool IsSetText) {
    // Without a slider the label stays as it is too, even when IsSetText is true.
    if (!slider) return;
    UIUtil::SetSlider(slider, value, min, max);
    if (IsSetText) SetString(Format("{0:0}", value));
}

void BarGraphEx::SetColor(ColorUnit::State state) {
    ColorUnitUtility::SetColorUnit(label_Value, state);
    ColorUnitUtility::SetColorUnit(sprite_Fill, state);
    ColorUnitUtility::SetColorUnit(sprite_Handle, state);
}
