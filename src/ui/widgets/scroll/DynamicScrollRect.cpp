/*
 * Carries an endless list to an entry over some seconds, and tells when a dragged list has come to
 * rest. GlideTo only notes the goal; OnLateFrame then covers a share of the way that is left,
 * measured anew each frame because WayTo guesses while the entry has no row. A drag ends the
 * glide.
 */
#include "ui/widgets/scroll/DynamicScrollRect.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Motion.h"

COMPONENT(DynamicScrollRect)

void DynamicScrollRect::GlideTo(int entry, float seconds) {
    StopMovement();
    isWaitingToStop = false;
    goal = entry;
    part = 0;
    // Kept above 0, since 0 means no glide and OnLateFrame divides by it.
    glideSeconds = std::max(seconds, 0.001f);
}

void DynamicScrollRect::SetContentPosition(Vec2 position) {
    // Counted before the base call, which may shift the content again as rows go round.
    if (content) wayMoved += position - content->Position();
    InfiniteScrollRect::SetContentPosition(position);
}

bool DynamicScrollRect::OnBeginDrag(const Pointer& pointer) {
    if (!InfiniteScrollRect::OnBeginDrag(pointer)) return false;
    StopGlide();
    onBeginDrag();
    return true;
}

void DynamicScrollRect::OnEndDrag(const Pointer& pointer) {
    InfiniteScrollRect::OnEndDrag(pointer);
    isWaitingToStop = true;
    onEndDrag();
}

void DynamicScrollRect::OnLateFrame() {
    InfiniteScrollRect::OnLateFrame();
    if (isGliding()) {
        float before = part;
        part = std::min(part + Clock::Delta() / glideSeconds, 1.0f);
        ScrollBy(WayTo(goal, true) * Motion::ShareOfRest(Motion::Ease::OutQuint, before, part));
        if (part == 1) StopGlide();
    }
    if (isWaitingToStop && !isDragged() && velocity == Vec2(0)) {
        isWaitingToStop = false;
        onStopMoving();
    }
}
