#pragma once
#include "match/data/TurnRecords.h"
#include "match/screens/GameStateUI.h"

// Sends the user's runners on, or back: the one for a base, or all of them.
class RunnerControlUI : public StatePanel {
public:
    void OnAdvance(Match::BaseType base);
    void OnReturn(Match::BaseType base);
    void OnAdvanceAll();
    void OnReturnAll();

protected:
    bool IsShownIn(State state) const override;

    FIELDS(StatePanel)
    METHODS(OnAdvance, OnReturn, OnAdvanceAll, OnReturnAll)
};
