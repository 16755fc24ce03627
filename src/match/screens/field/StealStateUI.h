#pragma once
#include "match/screens/GameStateUI.h"

class Button;

// Tells the user that a runner has broken for the next base, and lets his catcher throw.
class StealStateUI : public StatePanel {
public:
    void Init() override { Show(false, false); }
    void OnThrow();

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void Show(bool warning, bool button);

    Ref<SceneObject> object_isSteal;
    Ref<Button> button_Throw;

    FIELDS(StatePanel, object_isSteal, button_Throw)
    METHODS(OnThrow)
};
