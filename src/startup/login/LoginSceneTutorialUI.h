#pragma once
#include "ui/UIBase.h"

class Slider;
class Text;

// How much of what the tutorial needs has arrived; once all has, its button.
class LoginSceneTutorialUI : public UIBase {
public:
    void SetSliderValue(float value);
    void Refresh();

    bool IsComplete = false;  // stays, whatever is downloaded later

private:
    Ref<SceneObject> goING, goEND;
    Ref<Slider> slider;
    Ref<Text> label_rate;

    FIELDS(UIBase, goING, goEND, slider, label_rate)
};
