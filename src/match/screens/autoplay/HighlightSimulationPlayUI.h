#pragma once
#include "match/screens/GameStateUI.h"

// How a game that plays itself is followed: the log of its half inning between the two sides, and at its end the
// announcement of its best plays.
class HighlightSimulationPlayUI : public StateScreen {
public:
    NESTED_ENUM(SimulationUI, simulation, Intro, Max)

    void Init() override;

protected:
    bool IsShownIn(State state) const override;  // not behind the details

    FIELDS(StateScreen)
};
