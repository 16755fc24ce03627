/*
 * Raises mOnLongPress once a pointer has stayed down for mPressTime; lifting it or leaving cancels
 * the wait.
 */
#include "ui/controls/LongPressEventTrigger.h"

#include "runtime/object/Reflect.h"

COMPONENT(LongPressEventTrigger)

bool LongPressEventTrigger::OnPointerDown(const Pointer&) {
    // Cleared by the next press and not by the release, so a click handler can still read it.
    isLongPress = false;
    CancelCall(&LongPressEventTrigger::OnLongPress);
    CallLater(&LongPressEventTrigger::OnLongPress, mPressTime);
    return true;
}

bool LongPressEventTrigger::OnPointerUp(const Pointer&) {
    CancelCall(&LongPressEventTrigger::OnLongPress);
    return true;
}

void LongPressEventTrigger::OnPointerExit(const Pointer&) { CancelCall(&LongPressEventTrigger::OnLongPress); }

void LongPressEventTrigger::OnLongPress() {
    isLongPress = true;
    mOnLongPress();
}
