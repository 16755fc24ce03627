#pragma once
#include "ui/UIBase.h"

class Slider;
class Text;

// Hides the screen while a match loads. It outlives the scene that opened it.
class GameLoadingPageUI : public UIBase {
public:
    static void Open();  // with an empty bar and a new tip

private:
    Ref<Text> txtTip;
    Ref<Slider> img_gauge;

    FIELDS(UIBase, txtTip, img_gauge)
};
