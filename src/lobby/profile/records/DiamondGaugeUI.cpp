/*
 * Draws one clamped value three ways: slider, percentage and quarter marks.
 */
#include "lobby/profile/records/DiamondGaugeUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(DiamondGaugeUI)

void DiamondGaugeUI::Apply(float value, bool isShowText) {
    constexpr float quarter = 25;
    value = std::clamp(value, 0.0f, 1.0f);
    UIUtil::SetSlider(slider, value);
    UIUtil::SetActive(text_Value, isShowText);
    UIUtil::SetText(text_Value, "{0:0.#}%", value * 100);
    // A base shows once its quarter is full: 0.6 is 60%, so those for 25 and 50 show and those for
    // 75 and 100 don't.
    for (size_t i = 0; i < image_Base.size(); ++i)
        UIUtil::SetActive(image_Base[i], value * 100 >= quarter * float(i + 1));
}
