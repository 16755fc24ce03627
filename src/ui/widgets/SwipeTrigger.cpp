/*
 * Catches drags on a stretched, fully transparent graphic and, on release, compares the horizontal
 * way with reception: at 50, -51 is left, 51 is right and 50 is nothing.
 */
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

void SwipeTrigger::OnEndDrag(const Pointer& pointer) {
    const float way = pointer.position.x - pointer.pressedAt.x;
    if (way < -reception)
        onEventLeft();
    else if (way > reception)
        onEventRight();
}
