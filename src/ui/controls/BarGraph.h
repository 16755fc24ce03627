#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"
#include "ui/style/ColorSetter.h"

class Slider;
class Text;
struct Sprite;

// A bar with its value. Its text, bar and handle change colour together.
class BarGraph : public UIBase {
public:
    float value() const;
    void SetString(std::string_view text);
    void SetValue(float min, float max, float value, bool IsString = false);
    void SetColor(ColorSetter::State state);
    void SetSprite(const Shared<Sprite>& sprite);  // and takes its size

private:
    Ref<Text> text_Value;
    Ref<Slider> slider;

    FIELDS(UIBase, text_Value, slider)
};
