#include "ui/widgets/SwipeTrigger.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(SwipeTrigger)

void SwipeTrigger::OnCreated() {
    auto surface = object().GetOrAdd<Graphic>();
    surface->SetColor({1, 1, 1, 0});
    surface->receivesTouches = true;
    object().rect()->Stretch();
}

bool SwipeTrigger::OnPointerDown(const Pointer& pointer) {
    startPos = pointer.position;
    return true;
}

bool SwipeTrigger::OnPointerUp(const Pointer& pointer) {
    endPos = pointer.position;
    float way = endPos.x - startPos.x;
    if (way < -reception)
        onEventLeft();
    else if (way > reception)
        onEventRight();
    return true;
}
