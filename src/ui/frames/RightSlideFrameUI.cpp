/*
 * Puts go_MainObject on a sliding frame and passes Open and Close to it; before Init both do
 * nothing.
 */
#include "ui/frames/RightSlideFrameUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/frames/RightSlideFrameRC.h"

COMPONENT(RightSlideFrameUI)

void RightSlideFrameUI::Init() {
    if (frameRC) return;
    frameRC = MakeUI<RightSlideFrameRC>(&object(), UIResc("In_Common", "RightSlideFrameRC"));
    if (!frameRC) return;
    frameRC->object().SetFirst();
    // The lambdas reach for this object's events when they are raised, so listeners added after
    // Init are heard too.
    frameRC->onOpenComplete = Bind(this, [this] { onOpenComplete(); });
    frameRC->onCloseComplete = Bind(this, [this] { onCloseComplete(); });
    frameRC->onClose = Bind(this, [this] { onClose(); });
    if (!go_MainObject) return;
    go_MainObject->SetParent(frameRC->itemRoot().get());
    if (auto* rect = go_MainObject->rect()) rect->SetOffsets({0, 0}, {0, 0});
}

void RightSlideFrameUI::Open() {
    if (frameRC) frameRC->Open();
}

void RightSlideFrameUI::Close() {
    if (frameRC) frameRC->Close();
}
