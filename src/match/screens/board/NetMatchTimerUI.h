#pragma once
#include "match/screens/GameStateUI.h"

class Image;

// The seconds that the two people of a duel have left before the pitch. Who is ready reads that he waits for the other.
class NetMatchTimerUI : public StatePanel {
public:
    void OnEnter(State state) override;
    void OnUpdate(State state) override { Apply(state); }

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void CountDown();

    Ref<Image> img_count;
    Ref<SceneObject> go_Waiting;
    int shownDigit = 0;
    double readySince = 0;

    FIELDS(StatePanel, img_count, go_Waiting)
};
