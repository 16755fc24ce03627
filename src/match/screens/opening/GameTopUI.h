#pragma once
#include "match/screens/GameStateUI.h"

// The dark strip above a cut.
class GameTopUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override;

    FIELDS(StatePanel)
};
