#pragma once
#include "ui/UIBase.h"

class Text;
class UISprite;
namespace Mastery {
class MasteryBase;
}

// Something learned and its effect.
class MasteryEffectItemUI : public UIBase {
public:
    void Apply(int order, const Mastery::MasteryBase& mastery);

private:
    Ref<Text> text_Level, text_Title, text_Desc;
    Ref<UISprite> image_Bg;

    FIELDS(UIBase, text_Level, text_Title, text_Desc, image_Bg)
};
