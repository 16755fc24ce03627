#include "ui/style/UIToggle.h"

#include "runtime/object/Reflect.h"

RECORD(UIToggle::ToggleOption)
COMPONENT(UIToggle)

void UIToggle::ToggleOption::Set(bool bOn) {
    isOn = bOn;
    (isOn ? mOn : mOff).Set(mTarget);
}

void UIToggle::OnShown() {
    Toggle::OnShown();
    ShowState(state());
    ShowOn(isOn());
}

void UIToggle::OnStarted() {
    Toggle::OnStarted();
    ShowOn(isOn(), true);
}

// Whoever switched it.
void UIToggle::OnLateFrame() {
    Toggle::OnLateFrame();
    ShowOn(isOn());
}

void UIToggle::ShowOn(bool bOn, bool force) {
    for (ToggleOption& option : mToggleOptions)
        if (force || option.isOn != bOn) option.Set(bOn);
}

void UIToggle::ShowState(State state) {
    Toggle::ShowState(state);
    for (const ButtonOption& option : mButtonOptions) option.Set(state);
}
