#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class ColorSetter;
class Image;
class RollingScrollTrigger;
class Text;
struct Sprite;

// A button that leads into a mode. It looks pressed only when the finger stays.
class MainMenuModeBtnUI : public UIBase {
public:
    void Apply(int korNameID, int engNameID);
    void ApplySkinImage(const Shared<Sprite>& skin);  // hidden without one

    Action<int> onAction;  // gets the page that it shows

private:
    void OnClickMenu();
    void OnOKSound();
    void OnPointerDown() { CallLater(&MainMenuModeBtnUI::EnableColor, enableDelay); }
    void OnPointerUp();
    void EnableColor();

    Ref<Text> text_NameKOR, text_NameENG;
    Ref<Image> image_SkinImage;
    Ref<RollingScrollTrigger> rollingPageUI;
    float enableDelay = 0.15f;  // seconds
    std::vector<Ref<ColorSetter>> childColorSetters;

    FIELDS(UIBase, text_NameKOR, text_NameENG, image_SkinImage, rollingPageUI, enableDelay, childColorSetters)
    METHODS(OnClickMenu, OnOKSound, OnPointerDown, OnPointerUp)
};
