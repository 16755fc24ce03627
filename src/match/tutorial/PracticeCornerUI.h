#pragma once
#include "match/data/GameStateType.h"
#include "ui/UIBase.h"

// What lies in a corner while the player practises: the login shows there how far its download is.
class PracticeCornerUI : public UIBase {
public:
    Action<> onExit;  // he wants to leave

    virtual void OnEnter(Match::GameStateType state) {}

    FIELDS(UIBase)
};
