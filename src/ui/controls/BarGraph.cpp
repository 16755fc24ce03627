#include "ui/controls/BarGraph.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(BarGraph)

float BarGraph::value() const { return slider ? slider->Value() : 0; }

void BarGraph::SetString(std::string_view text) {
    if (text_Value) text_Value->SetText(text);
}

void BarGraph::SetValue(float min, float max, float value, bool IsString) {
    if (!slider) return;
    UIUtil::SetSlider(slider, value, min, max);
    if (IsString) SetString(Format("{0:0}", value));
}

void BarGraph::SetColor(ColorSetter::State state) {
    ColorSetterUtil::SetColorSetter(text_Value, state);
    if (!slider) return;
    ColorSetterUtil::SetColorSetter(slider->fillRect, state);
    ColorSetterUtil::SetColorSetter(slider->handleRect, state);
}

void BarGraph::SetSprite(const Shared<Sprite>& sprite) {
    auto image = slider && slider->targetGraphic ? slider->targetGraphic->object().Get<Image>() : Ref<Image>();
    if (!image || !sprite) return;
    image->SetSprite(sprite);
    rectTransform()->SetSize(sprite->size);
}
