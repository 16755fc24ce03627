#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Where the match is played.
class GameStadiumInfoUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override { return state == State::StadiumInfo; }
    void Apply(State state) override;

private:
    Ref<Text> txtStadiumName;

    FIELDS(StatePanel, txtStadiumName)
};
