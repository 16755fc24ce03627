#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Touches.h"

// Tells when a finger comes down on its object and when it leaves, for what happens while something is held. What only
// explains something also answers a mouse that rests there.
class PressEvents : public Component, public PointerTarget {
public:
    Event<> onDown, onUp;
    bool secondFinger = false;  // it takes that one, wherever the pointer is
    bool explains = false;

    void OnPointerEnter(const Pointer& pointer) override;
    void OnPointerExit(const Pointer& pointer) override;
    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;

protected:
    void OnHidden() override;

private:
    bool isDown = false, isOver = false;

    FIELDS(Component, onDown, onUp, secondFinger, explains)
};
