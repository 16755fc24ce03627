#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Touches.h"

// Aims the bat or the pitch. Who points in or near the strike zone means that spot, and the aim stays there; the stick
// springs back. Either tells how far the aim is from the middle of the zone, in units of the interface, and no further
// than the edge of the stick allows.
class JoyStickUI : public StatePanel, public PointerTarget {
public:
    void OnEnter(State state) override;
    bool OnPointerDown(const Pointer&) override;

    // Its screen calls it each frame, so that it also lets go while it is hidden. The gain is how many times as far as
    // the finger on the stick the aim goes.
    void Refresh(float stickGain);
    void MoveStick(Vec2 way);
    void SetEnable(bool value) { isAvailable = value; }
    bool isEnable() const { return isAvailable; }

    Event<Vec2> onMoveEvent;
    Event<> onBeginEvent, onEndEvent;  // of a drag of the stick

protected:
    bool IsShownIn(State state) const override;

private:
    void FitToZone();
    void PointAt(Vec2 pixel);
    void Steer(Vec2 way);

    Ref<LayoutRect> sprite_StickMain, rt_InputArea, rt_Zone;
    float gain = 1;
    bool isAvailable = true, isDragStart = false, isPointing = false;

    FIELDS(StatePanel, sprite_StickMain, rt_InputArea, rt_Zone)
};
