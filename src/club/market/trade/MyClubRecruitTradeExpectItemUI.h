#pragma once
#include "ui/UIBase.h"

class Button;
class Text;
class UILabel;

// A class or a kind of cards, and how likely it comes. A class can be chosen.
class MyClubRecruitTradeExpectItemUI : public UIBase {
public:
    void Apply(const std::string& name, int prob, bool isLikeliest);
    void SetSelected(bool value);

    Action<> onClick;

private:
    void OnClick() { onClick(); }

    Ref<Text> text_Name;
    Ref<UILabel> text_Prob;
    Ref<SceneObject> image_Select;

    FIELDS(UIBase, text_Name, text_Prob, image_Select)
    METHODS(OnClick)
};
