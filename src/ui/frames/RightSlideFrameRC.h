#pragma once
#include "ui/UIBase.h"

class UnitTweener;

// The panel that slides in from the right, and the ground that closes it. RightSlideFrameUI makes it.
class RightSlideFrameRC : public UIBase {
public:
    void Init() override;
    void Open();
    void Close();
    Ref<SceneObject> itemRoot() const { return go_ItemRoot; }

    Action<> onOpenComplete, onCloseComplete, onClose;

private:
    void OnClickBackBG() { onClose(); }
    void OnTweenComplete(bool forward);

    Ref<UnitTweener> unit_Tweener;
    Ref<SceneObject> go_ItemRoot, go_BackBG;

    FIELDS(UIBase, unit_Tweener, go_ItemRoot, go_BackBG)
    METHODS(OnClickBackBG)
};
