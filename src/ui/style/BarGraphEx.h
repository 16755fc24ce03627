#pragma once
#include "ui/UIBase.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

class Slider;

// A bar with its value, in the colours of the skin.
class BarGraphEx : public UIBase {
public:
    float value() const;
    void SetString(std::string_view text);
    void SetValue(float min, float max, float value, bool IsSetText = false);
    void SetColor(ColorUnit::State state);

private:
    Ref<UILabel> label_Value;
    Ref<Slider> slider;
    Ref<UISprite> sprite_Fill, sprite_Handle;

    FIELDS(UIBase, label_Value, slider, sprite_Fill, sprite_Handle)
};
