#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Touches.h"

// Tells of a finger that stays. Whoever hears the click after it asks isLongPress first.
class LongPressEventTrigger : public Component, public PointerTarget {
public:
    Event<> mOnLongPress;
    float mPressTime = 1;  // seconds
    bool isLongPress = false;

    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;
    void OnPointerExit(const Pointer&) override;

private:
    void OnLongPress();

    FIELDS(Component, mOnLongPress, mPressTime)
};
