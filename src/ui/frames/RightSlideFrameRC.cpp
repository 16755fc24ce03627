/*
 * Plays one tween forward to open the panel and in reverse to close it, and reports when either
 * ends. Without a tweener nothing happens.
 */
#include "ui/frames/RightSlideFrameRC.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(RightSlideFrameRC)

void RightSlideFrameRC::Init() {
    if (!unit_Tweener) return;
    unit_Tweener->onTweenComplete.Add(Bind(this, &RightSlideFrameRC::OnTweenComplete));
    unit_Tweener->SetBeginState();
}

void RightSlideFrameRC::Open() {
    if (!unit_Tweener) return;
    unit_Tweener->SetBeginState();
    unit_Tweener->PlayForward();
    UIUtil::SetActive(go_BackBG, true);
}

void RightSlideFrameRC::Close() {
    if (unit_Tweener) unit_Tweener->PlayReverse();
}

void RightSlideFrameRC::OnTweenComplete(bool forward) {
    if (forward) return onOpenComplete();
    // The background stays until the panel has slid out, and only then is the close reported.
    UIUtil::SetActive(go_BackBG, false);
    onCloseComplete();
}
