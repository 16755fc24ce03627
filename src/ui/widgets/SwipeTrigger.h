#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/object/Fields.h"
#include "runtime/ui/Touches.h"

// Tells when a finger was drawn across its object, also over what lies on it.
class SwipeTrigger : public Component, public PointerTarget {
public:
    Event<> onEventLeft, onEventRight;  // which way the finger went

    bool OnBeginDrag(const Pointer&) override { return true; }
    void OnEndDrag(const Pointer& pointer) override;

protected:
    void OnCreated() override;

private:
    float reception = 50;  // pixels of the screen that it must go farther than

    FIELDS(Component, onEventLeft, onEventRight, reception)
};
