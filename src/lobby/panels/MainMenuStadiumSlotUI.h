#pragma once
#include "facts/today/TodayStateType.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UISprite;

// A game of the day, and who the player believes will win it.
class MainMenuStadiumSlotUI : public UIBase {
public:
    NESTED_ENUM(State, None, Selected, Successed, Failed)

    // Without a team it shows where they play.
    void Apply(Today::LiveMatchStatus todayState, int stadiumTID, int predictTeamID, bool isHitSuccessed);
    State state() const { return state_; }

private:
    void SetState();

    Ref<Text> text_StadiumName;
    Ref<UISprite> image_Bg;  // in a colour for each state
    Ref<Image> image_Emblem64;
    State state_ = State::None;

    FIELDS(UIBase, text_StadiumName, image_Bg, image_Emblem64)
};
