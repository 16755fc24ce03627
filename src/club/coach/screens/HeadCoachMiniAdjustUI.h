#pragma once
#include "facts/club/coach/TeamHeadCoach.h"
#include "ui/UIBase.h"

class BuffStatItemUI;
class Button;
class HeadCoachTargetsUI;
class Text;

// A coach's effect in short: the groups he helps and the ten ratings. Arrows turn from his club to all others.
class HeadCoachMiniAdjustUI : public UIBase {
public:
    void Apply(const MyClub::TeamHeadCoach& coach);

private:
    void ChangePage(bool isPrefer);
    void OnClickLeft();
    void OnClickRight();

    Ref<HeadCoachTargetsUI> uiAdjustPlayer;
    Ref<BuffStatItemUI> uiStats;
    Ref<Text> text_MiddleBarLeft, text_MiddleBarCenter, text_MiddleBarRight;
    Ref<Button> button_Left, button_Right;
    MyClub::TeamHeadCoach currCoachInfo;

    FIELDS(UIBase, uiAdjustPlayer, uiStats, text_MiddleBarLeft, text_MiddleBarCenter, text_MiddleBarRight, button_Left,
           button_Right)
    METHODS(OnClickLeft, OnClickRight)
};
