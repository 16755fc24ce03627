#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Warns the pitcher of a duel who walks one batter after another.
class StraightBBMessageUI : public StatePanel {
public:
    void OnEnter(State state) override;

private:
    Ref<Text> text_Message;

    FIELDS(StatePanel, text_Message)
};
