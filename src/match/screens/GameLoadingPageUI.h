#pragma once
#include "ui/UIBase.h"

class Image;
class Slider;
class Text;

// Hides the screen while a match loads. It outlives the scene that opened it.
class GameLoadingPageUI : public UIBase {
public:
    static void Open();  // with an empty bar, a new tip and a new picture
    static void Doing(float progress);
    static void Close();

private:
    void ApplyTip();

    Ref<Text> txtTip, txt_Loading;
    std::vector<Ref<Image>> img_bg;
    Ref<Slider> img_gauge;

    FIELDS(UIBase, txtTip, txt_Loading, img_bg, img_gauge)
};
