/*
 * Hands each state that a button shows on to its colour options, so that labels and icons change
 * with it.
 */
#include "ui/style/UIButton.h"

#include "runtime/object/Reflect.h"

RECORD(ControlColors)
COMPONENT(UIButton)

void ControlColors::Set(Selectable::State state) const {
    // A state other than Pressed and Disabled gets mNormal.
    bool isPressed = state == Selectable::State::Pressed, isOff = state == Selectable::State::Disabled;
    (isPressed ? mPressed : isOff ? mDisable : mNormal).Set(mTarget);
}

void UIButton::OnShown() {
    Button::OnShown();
    ShowState(state());
}

void UIButton::ShowState(State state) {
    Button::ShowState(state);
    for (const ColorOptions& option : mColorOptions) option.Set(state);
}
