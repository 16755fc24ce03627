/*
 * Lists a component among its rect's parts only while it is shown, so that hidden ones have no
 * say, and marks the rect as changed whenever that list changes.
 */
#include "runtime/ui/LayoutPart.h"

#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(LayoutPart)

LayoutRect& LayoutPart::rect() const {
    if (!object().rect()) throw Error(type().name + " needs a place on the interface");
    return *object().rect();
}

void LayoutPart::ChangedLayout() {
    if (isShown()) rect().ChangedSize();
}

void LayoutPart::OnShown() {
    rect().parts.push_back(this);
    rect().ChangedSize();
}

void LayoutPart::OnHidden() {
    std::erase(rect().parts, this);
    rect().ChangedSize();
}
