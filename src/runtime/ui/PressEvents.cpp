#include "runtime/ui/PressEvents.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"

COMPONENT(PressEvents)

bool PressEvents::OnPointerDown(const Pointer&) {
    auto control = object().Get<Selectable>();
    isDown = !control || control->isInteractable();
    if (isDown) onDown();
    return true;
}

bool PressEvents::OnPointerUp(const Pointer&) {
    if (std::exchange(isDown, false)) onUp();
    return true;
}

// The finger can't leave what is gone.
void PressEvents::OnHidden() { OnPointerUp({}); }
