#pragma once
#include "ui/UIBase.h"

class Button;
class UILabel;

// One source of a card's extra ratings. Only one that adds something can be chosen.
class BonusSlotUI : public UIBase {
public:
    void Adjust(bool isSelected);

    Action<> onClickSlot;

protected:
    void SetUsable(bool value);
    bool isUsable() const { return usable; }

    Ref<UILabel> text_Name, text_Desc;

private:
    void OnClick() { onClickSlot(); }

    Ref<SceneObject> img_Select;
    Ref<Button> button_OnClick;
    bool usable = false;

    FIELDS(UIBase, text_Name, text_Desc, img_Select, button_OnClick)
    METHODS(OnClick)
};
