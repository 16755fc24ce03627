#pragma once
#include "match/screens/GameStateUI.h"

// The button that ends a replay early.
class ReplaySkipUI : public StatePanel {
public:
    void OnBackKey() override { OnClickSkip(); }
    void OnClickSkip();

protected:
    bool IsShownIn(State state) const override;

    FIELDS(StatePanel)
    METHODS(OnClickSkip)
};
