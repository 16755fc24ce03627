#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Tells who pitches in a duel how many pick-off throws he has left.
class GameHoldMessageUI : public StatePanel {
public:
    void OnEnter(State state) override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<Text> txt_Count, txt_Notice;
    float timeLeft = 0;

    FIELDS(StatePanel, txt_Count, txt_Notice)
};
