#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// The strip below a cut: what it shows, and that a click ends it.
class GameBottomUI : public StatePanel {
public:
    void OnUpdate(State state) override;
    static void SetSkipWait();  // it is the other person who is being waited for

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ApplyCaption(State state) const;

    Ref<Text> txtMain, txtSkip;

    FIELDS(StatePanel, txtMain, txtSkip)
};
