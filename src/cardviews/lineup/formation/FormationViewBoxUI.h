#pragma once
#include "cardviews/lineup/formation/FormationViewUI.h"
#include "ui/UIManager.h"

class PopupFrameUI;

// The formation in a popup of its own.
class FormationViewBoxUI : public UIManager {
public:
    static Ref<FormationViewBoxUI> Open(const Shared<FormationViewUI::SetInfo>& info);
    static void Close();
    void Init() override { NewBases(1); }
    bool Shuts() override;

private:
    void OnClickClose();

    Ref<PopupFrameUI> frameUI;
    Ref<SceneObject> go_Page;
    Shared<FormationViewUI::SetInfo> mSetInfo;

    FIELDS(UIManager, frameUI, go_Page)
    METHODS(OnClickClose)
};
