#pragma once
#include "runtime/ui/Selectable.h"

// A button that can also be held: then it does something else, and isn't clicked.
class ButtonEx : public Button {
public:
    Event<> onLongPress;
    float pressTime = 1;  // seconds of game time

    bool OnPointerDown(const Pointer& pointer) override;
    bool OnPointerUp(const Pointer& pointer) override;
    void OnPointerExit(const Pointer& pointer) override;
    bool OnPointerClick(const Pointer& pointer) override;

protected:
    void OnHidden() override;

private:
    void LongPress();

    bool isHold = false;

    FIELDS(Button, onLongPress, pressTime)
};
