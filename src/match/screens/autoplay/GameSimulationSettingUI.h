#pragma once
#include "match/screens/GameStateUI.h"

class Image;
class Text;
class UILabel;

// The two buttons of auto play.
class GameSimulationSettingUI : public StatePanel {
public:
    Action<bool> onDetail;

    void Init() override { ApplySpeed(); }

protected:
    bool IsShownIn(State state) const override;

private:
    void ApplySpeed() const;
    void OnPressDown();
    void OnPressUp();
    void OnClickSpeed();

    Ref<UILabel> txt_detail;
    Ref<Text> txt_speed;
    Ref<Image> img_Icon;

    FIELDS(StatePanel, txt_detail, txt_speed, img_Icon)
    METHODS(OnPressDown, OnPressUp, OnClickSpeed)
};
