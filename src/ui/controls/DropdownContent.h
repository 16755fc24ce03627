#pragma once
#include "ui/UIBase.h"
#include "ui/style/ColorSetter.h"

class Text;

// What every dropdown looks like, closed and open.
class DropdownContent : public UIBase {
public:
    Ref<SceneObject> BG, openBG;
    Ref<ColorSetter> textColor;
    Ref<LayoutRect> listTemplate;
    Ref<Text> captionText, itemText;

    FIELDS(UIBase, BG, openBG, textColor, listTemplate, captionText, itemText)
};

// An item of its list: marked when chosen, covered when locked.
class DropdownItemBG : public Component {
public:
    void Block(bool isBlock);
    void OnValueChanged(bool isOn);

private:
    Ref<ColorSetter> textColor;
    Ref<Graphic> image_Line, image_Block;

    FIELDS(Component, textColor, image_Line, image_Block)
    METHODS(OnValueChanged)
};

// The list: a small arrow leads from it to its control, which lies below it or above.
class DropdownTemplete : public UIBase {
protected:
    void OnShown() override { bInit = false; }
    void OnLateFrame() override;

private:
    Ref<SceneObject> go_TopArrow, go_BotArrow;
    bool bInit = false;

    FIELDS(UIBase, go_TopArrow, go_BotArrow)
};
