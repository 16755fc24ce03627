#include "ui/controls/ButtonEx.h"

#include "runtime/object/Reflect.h"

COMPONENT(ButtonEx)

bool ButtonEx::OnPointerDown(const Pointer& pointer) {
    isHold = false;
    if (isInteractable()) CallLater(&ButtonEx::LongPress, pressTime);
    return Button::OnPointerDown(pointer);
}

void ButtonEx::LongPress() {
    isHold = true;
    onLongPress();
}

bool ButtonEx::OnPointerUp(const Pointer& pointer) {
    CancelCall(&ButtonEx::LongPress);
    return Button::OnPointerUp(pointer);
}

void ButtonEx::OnPointerExit(const Pointer& pointer) {
    OnPointerUp(pointer);
    Button::OnPointerExit(pointer);
}

bool ButtonEx::OnPointerClick(const Pointer& pointer) { return isHold || Button::OnPointerClick(pointer); }

void ButtonEx::OnHidden() {
    CancelCall(&ButtonEx::LongPress);
    Button::OnHidden();
}
