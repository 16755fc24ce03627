#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Touches.h"

// The stick that aims the bat or the pitch. It tells how far the finger is from where it came down, in units of the
// interface and no further than its own edge.
class JoyStickUI : public StatePanel, public PointerTarget {
public:
    void OnEnter(State state) override;
    bool OnPointerDown(const Pointer&) override;

    void Refresh();  // its screen calls it each frame, so that it also lets go while it is hidden
    void MoveStick(Vec2 offset);
    void SetEnable(bool value) { isAvailable = value; }
    bool isEnable() const { return isAvailable; }
    bool isDragging() const { return isDragStart; }

    Event<Vec2> onBeginEvent, onMoveEvent;
    Event<> onEndEvent;  // the knob stays where it is

protected:
    bool IsShownIn(State state) const override;

private:
    Ref<LayoutRect> sprite_StickMain, rt_InputArea;
    bool isAvailable = true, isDragStart = false;

    FIELDS(StatePanel, sprite_StickMain, rt_InputArea)
};
