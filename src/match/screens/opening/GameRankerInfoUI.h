#pragma once
#include "match/screens/GameStateUI.h"

class Image;
class Text;

// The ranker whose team is to be beaten.
class GameRankerInfoUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override { return state == State::RankerInfo; }
    void Apply(State state) override;

private:
    Ref<Text> txt_RankerName, txt_weekDay, txt_desc;
    Ref<Image> img_logo;

    FIELDS(StatePanel, txt_RankerName, txt_weekDay, txt_desc, img_logo)
};
