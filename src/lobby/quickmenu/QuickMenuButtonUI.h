#pragma once
#include "lobby/quickmenu/MainMenuQuickMenuUI.h"

class Button;
class GameNotiIconUI;
class Image;
class Text;

// One button of the quick menu.
class QuickMenuButtonUI : public UIBase {
public:
    void Apply(const MainMenuQuickMenuUI::QuickButton& button);

private:
    void PointerDown();
    void PointerUp();

    Ref<Button> button_Area;
    Ref<Image> image_Icon, image_Bg;
    Ref<Text> text_Name;
    Ref<GameNotiIconUI> ui_Notification;
    Ref<SceneObject> group_ScaleTarget;  // shrinks under the finger
    float touchScaleRate = 0.94f;

    FIELDS(UIBase, button_Area, image_Icon, image_Bg, text_Name, ui_Notification, group_ScaleTarget, touchScaleRate)
    METHODS(PointerDown, PointerUp)
};
