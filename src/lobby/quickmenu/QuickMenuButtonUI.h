#pragma once
#include "lobby/quickmenu/MainMenuQuickMenuUI.h"

class ContentsLockUI;
class GameNotiIconUI;
class Image;

// One button of the quick menu.
class QuickMenuButtonUI : public UIBase {
public:
    void Apply(const MainMenuQuickMenuUI::QuickButton& button);

private:
    void ShowNews(const MainMenuQuickMenuUI::QuickButton& button, bool isOpen);
    void PointerDown();
    void PointerUp();

    Ref<GameNotiIconUI> ui_NotiIcon;
    Ref<ContentsLockUI> contentsLockUI;
    Ref<Button> button_Area;
    Ref<Image> image_Icon;
    Ref<Text> text_Name;
    Ref<SceneObject> group_ScaleTarget;  // shrinks under the finger
    float touchScaleRate = 0.94f;

    FIELDS(UIBase, ui_NotiIcon, contentsLockUI, button_Area, image_Icon, text_Name, group_ScaleTarget, touchScaleRate)
    METHODS(PointerDown, PointerUp)
};
