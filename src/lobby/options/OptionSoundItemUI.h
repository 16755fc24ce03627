#pragma once
#include "lobby/options/OptionSelectUI.h"

class Slider;
class Text;

// How loud one kind of sound is, and its switch. Silence switches it off, anything louder on.
class OptionSoundItemUI : public OptionSelectUI {
public:
    void Apply() override;
    void OnSelect(bool isOn) override;

private:
    void OnValueChange(float value);
    void ShowValue(float value);

    SettingType volume = SettingType::Volume_MASTER;
    Ref<Slider> slider;
    Ref<Text> label_Value;

    FIELDS(OptionSelectUI, volume, slider, label_Value)
    METHODS(OnValueChange)
};
