#pragma once
#include "ui/UIBase.h"

class Text;
namespace Mastery {
class MasteryBase;
}

// Something learned and its effect.
class MasteryEffectItemUI : public UIBase {
public:
    void Apply(const Mastery::MasteryBase& mastery);

private:
    Ref<Text> text_Level, text_Title, text_Desc;

    FIELDS(UIBase, text_Level, text_Title, text_Desc)
};
