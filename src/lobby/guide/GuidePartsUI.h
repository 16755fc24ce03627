#pragma once
#include "ui/UIBase.h"

class Text;

// A sign of the guide.
class GuidePartsUI : public UIBase {
public:
    void Apply(int title, int value);

private:
    Ref<Text> text_Title, text_Value;

    FIELDS(UIBase, text_Title, text_Value)
};
