#pragma once
#include "runtime/object/Component.h"

class Graphic;
class Slider;
class Text;
class Toggle;

// A row of the gallery: a slider with its number, and a switch that mutes both.
class GalleryVolume : public Component {
public:
    void OnSlide(float value);
    void OnSwitch(bool on);

protected:
    void OnStarted() override;

private:
    Ref<Slider> slider;
    Ref<Toggle> toggle;
    Ref<Text> number, label;
    Ref<Graphic> sign;

    FIELDS(Component, slider, toggle, number, label, sign)
    METHODS(OnSlide, OnSwitch)
};
