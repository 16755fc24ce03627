#pragma once
#include "ui/UIBase.h"

class Button;
class Slider;
class Text;

// How many games still pay today. Once they are used up, a video may bring more.
class MyClubSeasonMatchStartMenuUI : public UIBase {
public:
    void Apply();

protected:
    void OnFrame() override;

private:
    void RefreshAd();
    void OnClickAd();

    Ref<SceneObject> go_Count, go_Slider, label_Empty;
    Ref<Slider> slider_GameCount;
    Ref<Text> text_GameCount, text_Ad;
    Ref<Button> button_Ad;
    std::pair<int, int> shownCounts;  // played, and added
    float deltaTime = 0;              // since the video's button was written

    FIELDS(UIBase, go_Count, go_Slider, label_Empty, slider_GameCount, text_GameCount, text_Ad, button_Ad)
    METHODS(OnClickAd)
};
