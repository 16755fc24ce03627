/*
 * Turns the seen part and position of a scroll view into the anchors of a handle, and a press or
 * drag back into a position. OnLateFrame writes start and length; the pointer methods only read
 * them, so they work with the handle as it was last placed. MoveTo moves the view and not the
 * handle, which follows in the next late frame.
 */
#include "runtime/ui/ScrollBar.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/ScrollRect.h"

COMPONENT(ScrollBar)

namespace {
constexpr float shortest = 0.08f;  // a handle that can still be caught
}

void ScrollBar::OnCreated() {
    if (!scroll) scroll = object().GetAbove<ScrollRect>();
}

bool ScrollBar::isNeeded() const { return scroll && handle && handle->object().Active(); }

void ScrollBar::OnLateFrame() {
    if (!scroll || !scroll->content || !handle) return;
    int axis = isHorizontal ? 0 : 1;
    float seen = scroll->SeenPart(axis);
    handle->object().SetActive(seen < 0.999f);
    if (seen >= 0.999f) return;
    length = std::max(seen, shortest);
    start = std::clamp(scroll->NormalizedPosition()[axis], 0.0f, 1.0f) * (1 - length);
    Vec2 min = handle->AnchorMin(), max = handle->AnchorMax();
    min[axis] = start;
    max[axis] = start + length;
    handle->SetAnchors(min, max);
}

float ScrollBar::PlaceOf(const Pointer& pointer) const {
    const LayoutRect& bar = *object().rect();
    Box box = bar.LocalBox();
    Vec2 place = (bar.ToLocal(pointer.position) - box.min) / glm::max(box.size(), Vec2(1));
    return isHorizontal ? place.x : place.y;
}

bool ScrollBar::OnPointerDown(const Pointer& pointer) {
    if (!isNeeded()) return false;
    float place = PlaceOf(pointer);
    bool onHandle = place >= start && place <= start + length;
    // Caught on the handle, it keeps its place under the finger; pressed beside it, its middle
    // comes there.
    grip = onHandle ? place - start : length / 2;
    if (!onHandle) MoveTo(place - grip);
    return true;
}

void ScrollBar::OnDrag(const Pointer& pointer) {
    if (scroll) MoveTo(PlaceOf(pointer) - grip);
}

void ScrollBar::MoveTo(float newStart) {
    Vec2 position = scroll->NormalizedPosition();
    // The inverse of start in OnLateFrame: with a length of 0.25, a start of 0.375 gives 0.375 /
    // 0.75 = 0.5.
    position[isHorizontal ? 0 : 1] = std::clamp(newStart / std::max(1 - length, 0.001f), 0.0f, 1.0f);
    scroll->SetNormalizedPosition(position);
}
