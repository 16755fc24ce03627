#pragma once
#include "ui/UIBase.h"

class Button;
class Text;

// The button that offers a video after a ranked match: how many are left, or how long until the next.
class MatchResultAdUI : public UIBase {
public:
    static bool HasOffer();

protected:
    void OnShown() override { RefreshAdUI(); }
    void OnFrame() override { RefreshAdUI(); }

private:
    void RefreshAdUI();
    void OnClickAd();

    Ref<Button> button_Ad;
    Ref<Text> text_Ad;

    FIELDS(UIBase, button_Ad, text_Ad)
    METHODS(OnClickAd)
};
