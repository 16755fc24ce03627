#pragma once
#include "match/screens/GameStateUI.h"

// The user's side on the bases.
class MatchRunnerUI : public StateScreen {
public:
    NESTED_ENUM(MatchUI, RunControl = 1, Minimap, Max)

    void Init() override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;

    FIELDS(StateScreen)
};
