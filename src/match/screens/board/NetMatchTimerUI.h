#pragma once
#include "match/screens/GameStateUI.h"

class Image;

// The seconds that the two people of a duel have left before the pitch.
class NetMatchTimerUI : public StatePanel {
public:
    void OnUpdate(State state) override { Apply(state); }

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<Image> img_count;
    int shownDigit = 0;

    FIELDS(StatePanel, img_count)
};
