#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Fields.h"
#include "runtime/ui/Touches.h"

class LayoutRect;
class ScrollRect;

// Shows which part of a scroll view is seen, and moves it. It hides while all is seen.
class ScrollBar : public Component, public PointerTarget {
public:
    Ref<ScrollRect> scroll;  // by itself, the nearest one above
    Ref<LayoutRect> handle;
    bool isHorizontal = false;

    bool OnPointerDown(const Pointer& pointer) override;
    bool OnBeginDrag(const Pointer&) override { return isNeeded(); }
    void OnDrag(const Pointer& pointer) override;

protected:
    void OnCreated() override;
    void OnLateFrame() override;

private:
    bool isNeeded() const;
    float PlaceOf(const Pointer& pointer) const;  // 0 to 1 along the bar
    void MoveTo(float start);

    float start = 0, length = 1;  // of the handle, along the bar
    float grip = 0;               // where on the handle the finger is

    FIELDS(Component, scroll, handle, isHorizontal)
};
