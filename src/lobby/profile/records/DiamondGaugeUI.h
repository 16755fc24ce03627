#pragma once
#include "ui/UIBase.h"

class Slider;
class Text;

// How much of something is done: a bar, and a base for each quarter.
class DiamondGaugeUI : public UIBase {
public:
    void Apply(float value, bool isShowText);  // 0 to 1

private:
    Ref<Slider> slider;
    Ref<Text> text_Value;
    std::vector<Ref<SceneObject>> image_Base;

    FIELDS(UIBase, slider, text_Value, image_Base)
};
