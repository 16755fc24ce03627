#pragma once
#include "ui/UIBase.h"

class Image;
class PopupFrameUI;
class Text;

// A guide to the game, in pictures.
class LoginSceneMiniGameUI : public UIBase {
public:
    void Init() override;

private:
    void OnClickClose() { DestroyObject(&object()); }
    void OnClickNext();
    bool Show(int page);  // false when it has no picture

    Ref<PopupFrameUI> frameUI;
    Ref<Image> sprite_Scenario;
    Ref<Text> label_Desc;
    int curScenario = 0;

    FIELDS(UIBase, frameUI, sprite_Scenario, label_Desc)
    METHODS(OnClickClose, OnClickNext)
};
