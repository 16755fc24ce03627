#pragma once
#include "ui/UIBase.h"

class Slider;
class Text;

// Hides the whole screen while something large is loaded.
class LoadingPageUI : public UIBase {
public:
    static void Open();
    static void Doing(float progress);  // 0 to 1
    static void Close();

private:
    Ref<Text> txtTip;
    Ref<Slider> sldLoadingBar;

    FIELDS(UIBase, txtTip, sldLoadingBar)
};
