#pragma once
#include "runtime/ui/Selectable.h"
#include "ui/style/ColorSetter.h"

// A toggle that colours its text and shows something while it is on.
class ToggleEx : public Toggle {
public:
    void SetOn(bool value);  // shows it even when nothing changes
    void OnToggle(bool isOn);

protected:
    void OnStarted() override;

private:
    Ref<ColorSetter> mTextColor;
    Ref<SceneObject> mObject;
    ColorSetter::State mOffState = ColorSetter::State::Custom0, mOnState = ColorSetter::State::Custom1;
    bool isInit = false;

    FIELDS(Toggle, mTextColor, mObject, mOffState, mOnState)
};
