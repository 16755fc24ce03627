#pragma once
#include "match/screens/GameStateUI.h"

// Go on, change the options, or leave the match.
class MatchPausePopupUI : public StatePanel {
public:
    void OnEnter(State state) override;
    bool Shuts() override;

private:
    void Close();
    void OnClickConfig();
    void OnClickExit();

    FIELDS(StatePanel)
    METHODS(Close, OnClickConfig, OnClickExit)
};
