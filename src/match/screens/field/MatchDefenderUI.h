#pragma once
#include "match/screens/GameStateUI.h"

// The user's side in the field, once the ball is in play.
class MatchDefenderUI : public StateScreen {
public:
    NESTED_ENUM(MatchUI, ThrowControl = 1, Minimap, StealThrow, Max)

    void Init() override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;

    FIELDS(StateScreen)
};
