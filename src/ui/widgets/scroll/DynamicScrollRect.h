#pragma once
#include "ui/widgets/scroll/InfiniteScrollRect.h"

// An endless list that can be led to an entry.
class DynamicScrollRect : public InfiniteScrollRect {
public:
    Event<> onBeginDrag, onEndDrag;
    Event<> onStopMoving;  // after a drag, when it has come to rest

    void GlideTo(int entry, float seconds);  // into the middle of the window
    void StopGlide() { glideSeconds = 0; }
    bool isGliding() const { return glideSeconds > 0; }

    // How far the rows have moved on the screen since this was last asked.
    Vec2 TakeWayMoved() { return std::exchange(wayMoved, Vec2(0)); }

    void SetContentPosition(Vec2 position) override;
    bool OnBeginDrag(const Pointer& pointer) override;
    void OnEndDrag(const Pointer& pointer) override;

protected:
    void OnLateFrame() override;

private:
    Vec2 wayMoved{0};
    int goal = 0;
    float glideSeconds = 0, part = 0;
    bool isWaitingToStop = false;

    FIELDS(InfiniteScrollRect, onBeginDrag, onEndDrag, onStopMoving)
};
