#pragma once
#include "match/data/TurnRecords.h"
#include "match/screens/GameStateUI.h"

class Button;

// Sends the user's runners on, or back: the one for a base, or all of them. A button is pale while nobody would obey
// it: a runner takes an order for the next base only once he is near the one before.
class RunnerControlUI : public StatePanel {
public:
    void OnAdvance(Match::BaseType base);
    void OnReturn(Match::BaseType base);
    void OnAdvanceAll();
    void OnReturnAll();
    void OnUpdate(State state) override { ShowOrders(); }

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override { ShowOrders(); }

private:
    void ShowOrders();

    std::array<Ref<Button>, 3> button_On, button_Back;  // to second, third and home; to first, second and third
    Ref<Button> button_AllOn, button_AllBack;

    FIELDS(StatePanel, button_On, button_Back, button_AllOn, button_AllBack)
    METHODS(OnAdvance, OnReturn, OnAdvanceAll, OnReturnAll)
};
