#pragma once
#include "ui/UIBase.h"

class Slider;
class Text;

// The last step before games that play themselves: how many in a row.
class GameCountUI : public UIBase {
public:
    void Reset(int wished);  // hides it
    void Show();
    int count() const;

private:
    void OnChangeCount();

    Ref<Slider> slider_Count;
    Ref<Text> text_RoundNo, text_Count, text_Most;

    FIELDS(UIBase, slider_Count, text_RoundNo, text_Count, text_Most)
    METHODS(OnChangeCount)
};
