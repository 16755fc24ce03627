#pragma once
#include "match/flow/RunnerOrders.h"
#include "match/screens/GameStateUI.h"

class Button;

// Sends the user's runners on, or back. A button shows a check until the man has run there, and is pale while there is
// nobody whom it could mean.
class RunnerControlUI : public StatePanel {
public:
    void OnAdvance(Match::BaseType base) { orders.Advance(base); }
    void OnReturn(Match::BaseType base) { orders.Return(base); }
    void OnAdvanceAll() { orders.AdvanceAll(); }
    void OnReturnAll() { orders.ReturnAll(); }
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ShowOrders();
    void Show(size_t index, bool isPossible, bool isOrdered);

    std::array<Ref<Button>, 4> button_On;    // to second, third and home, and all of them
    std::array<Ref<Button>, 3> button_Back;  // to first, second and third
    Ref<Button> button_AllBack;
    Match::RunnerOrders orders;
    std::array<bool, 4> isChecked{};

    FIELDS(StatePanel, button_On, button_Back, button_AllBack)
    METHODS(OnAdvance, OnReturn, OnAdvanceAll, OnReturnAll)
};
