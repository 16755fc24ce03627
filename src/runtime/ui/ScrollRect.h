#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Touches.h"

class LayoutRect;

// A window onto something larger that the finger moves: it follows, flings, and comes back at its ends.
class ScrollRect : public Component, public PointerTarget, public KeyTarget {
public:
    NESTED_ENUM(Movement, Unrestricted, Elastic, Clamped)

    Ref<LayoutRect> content, viewport;  // without a viewport, the object itself
    bool horizontal = false, vertical = true;
    Movement movement = Movement::Elastic;
    float elasticity = 0.1f;  // seconds to come back
    bool inertia = true;
    float deceleration = 0.135f;  // what is left of the speed after a second
    Vec2 velocity{0};             // units a second
    Event<Vec2> onChange;         // the normalized position

    // 0 to 1, from the left and from the bottom.
    Vec2 NormalizedPosition() const;
    virtual void SetNormalizedPosition(Vec2 value);
    void ScrollToTop() { SetNormalizedPosition({NormalizedPosition().x, 1}); }
    void ScrollToBottom() { SetNormalizedPosition({NormalizedPosition().x, 0}); }
    void StopMovement() { velocity = Vec2(0); }
    // Moves the content; an axis that doesn't scroll keeps its place.
    virtual void SetContentPosition(Vec2 position);
    void ShowChild(const LayoutRect& child);  // as far into the middle as the ends allow
    bool isDragged() const { return isDragging; }
    Vec2 Overshoot(Vec2 moved) const;  // how far the content would be past its ends
    float SeenPart(int axis) const;    // of the content, 0 to 1

    bool OnPointerDown(const Pointer&) override;
    bool OnBeginDrag(const Pointer& pointer) override;
    void OnDrag(const Pointer& pointer) override;
    void OnEndDrag(const Pointer& pointer) override;
    bool OnWheel(const Pointer& pointer) override;
    static bool isForLists(std::string_view key);  // Page Up and Down, Home and End
    bool OnKey(std::string_view key, bool control, bool shift) override;

protected:
    void OnLateFrame() override;

    LayoutRect& View() const;
    Box ViewBox() const;  // both around the view's pivot
    virtual Box ContentBox() const;
    // Rows changed places below a finger or in a fling: that is no movement of the list.
    void ShiftContent(Vec2 by);

    Vec2 dragStartContent{0}, dragStartPointer{0};
    bool isDragging = false;

private:
    void NoteChange();
    void Glide(float seconds);

    Vec2 lastPosition{0};

    FIELDS(Component, content, viewport, horizontal, vertical, movement, elasticity, inertia, deceleration, onChange)
};
