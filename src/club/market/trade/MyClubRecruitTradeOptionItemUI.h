#pragma once
#include "ui/UIBase.h"

class Button;
class Image;

// Something that the player can ask for beside a trade.
class MyClubRecruitTradeOptionItemUI : public UIBase {
public:
    void Apply(int tid, bool isSelected, bool isAble);  // hides one that isn't offered

    Action<int> onClick;  // 0 takes it back

private:
    void OnClick();

    Ref<Button> button;
    Ref<Image> image_Name;
    Ref<SceneObject> image_Select;
    int optionTID = 0;
    bool isSelect = false;

    FIELDS(UIBase, button, image_Name, image_Select)
    METHODS(OnClick)
};
