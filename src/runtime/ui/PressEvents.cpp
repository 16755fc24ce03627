/*
 * Turns pointer calls into pairs of onDown and onUp, with isDown keeping either from coming twice
 * in a row. While isOver is set, lifting the finger doesn't end the hold; leaving or hiding does.
 */
#include "runtime/ui/PressEvents.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"

COMPONENT(PressEvents)

void PressEvents::OnPointerEnter(const Pointer& pointer) {
    isOver = explains;
    if (explains) OnPointerDown(pointer);
}

void PressEvents::OnPointerExit(const Pointer& pointer) {
    if (isOver) {
        isOver = false;
        OnPointerUp(pointer);
    }
}

bool PressEvents::OnPointerDown(const Pointer&) {
    if (isDown) return true;
    // A control that is off still takes the press, but onDown stays silent.
    auto control = object().Get<Selectable>();
    isDown = !control || control->isInteractable();
    if (isDown) onDown();
    return true;
}

bool PressEvents::OnPointerUp(const Pointer&) {
    if (!isOver && isDown) {
        isDown = false;
        onUp();
    }
    return true;
}

// The finger can't leave what is gone.
void PressEvents::OnHidden() {
    // Cleared first, or OnPointerUp would hold back onUp.
    isOver = false;
    OnPointerUp({});
}
