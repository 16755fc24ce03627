#pragma once
#include "ui/UIBase.h"

class RightSlideFrameRC;

// Carries what a screen shows on a panel that slides in from the right. A touch beside the panel raises onClose, which
// the screen answers with Close.
class RightSlideFrameUI : public UIBase {
public:
    void Init() override;  // once; its screen's Init calls it
    void Open();
    void Close();

    Event<> onOpenComplete, onCloseComplete, onClose;

private:
    Ref<SceneObject> go_MainObject;  // what the panel carries
    Ref<RightSlideFrameRC> frameRC;

    FIELDS(UIBase, go_MainObject, onOpenComplete, onCloseComplete, onClose)
};
