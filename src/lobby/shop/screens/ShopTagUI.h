#pragma once
#include "ui/UIBase.h"

class Graphic;
class Text;

// A badge on goods: hot, on sale, new.
class ShopTagUI : public UIBase {
public:
    void Apply(int tagTID);  // hidden where ShopTagTBL has no such row

private:
    Ref<Graphic> imgTabBG;
    Ref<Text> txtTagName;

    FIELDS(UIBase, imgTabBG, txtTagName)
};
