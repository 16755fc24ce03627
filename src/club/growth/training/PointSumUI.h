#pragma once
#include "ui/UIBase.h"

class Text;

// The points that the player has, what he is about to spend, and what that leaves.
class PointSumUI : public UIBase {
public:
    void Apply(int64_t owned, int64_t used);

private:
    Ref<Text> text_Own, text_Use, text_Remain;
    int shortString = 0;  // stands for what is left below 0; without one the number does

    FIELDS(UIBase, text_Own, text_Use, text_Remain, shortString)
};
