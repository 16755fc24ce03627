#pragma once
#include "ui/UIBase.h"

class Slider;
class TeamDeckStorageItem;
class Text;

// What a deck takes, and how far the lineup is.
class TeamDeckDescriptorUI : public UIBase {
public:
    void Apply(const TeamDeckStorageItem& deck);

private:
    Ref<Text> text_Name, text_Description;
    Ref<Slider> slider_Progress;

    FIELDS(UIBase, text_Name, text_Description, slider_Progress)
};
