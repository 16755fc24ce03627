#pragma once
#include "engine/offense/OffenseTypes.h"
#include "match/screens/GameStateUI.h"

class Image;

// Before a replayed highlight: where the game stood. Whoever plays the clip tells it.
class GameHighlightInningUI : public StatePanel {
public:
    void SetClip(int inning, Match::InningType half, int outs, Match::BaseRunnerState runners);

protected:
    bool IsShownIn(State state) const override { return state == State::ReplayInning; }

private:
    Ref<Image> imgInning, imgField, imgOut;
    std::vector<Ref<Image>> imgRunner;

    FIELDS(StatePanel, imgInning, imgField, imgOut, imgRunner)
};
