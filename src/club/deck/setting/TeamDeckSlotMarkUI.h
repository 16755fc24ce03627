#pragma once
#include "ui/UIBase.h"

class Image;
class TeamDeckSlot;
class Text;

// The number of the slot that a deck lies on, in that slot's colour.
class TeamDeckSlotMarkUI : public UIBase {
public:
    void Apply(const TeamDeckSlot* slot);  // hidden without one
    void Show(int slotNum);                // hidden for 0

private:
    Ref<Image> image_Inner, image_Outer;
    Ref<Text> text_Num;

    FIELDS(UIBase, image_Inner, image_Outer, text_Num)
};
