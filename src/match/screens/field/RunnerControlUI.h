#pragma once
#include "engine/core/EngineTypes.h"
#include "match/data/TurnRecords.h"
#include "match/screens/GameStateUI.h"

class Button;

// Sends the user's runners on, or back: the one for a base, or all of them. A runner takes an order for the next base
// only once he is near the one before. One that comes earlier stands until then, like a coach's sign, and its button
// shows a check until he has run there. A button is pale while there is nobody whom it could mean.
class RunnerControlUI : public StatePanel {
public:
    void OnAdvance(Match::BaseType base);
    void OnReturn(Match::BaseType base);
    void OnAdvanceAll();
    void OnReturnAll();
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    struct Order {
        Engine::E_PLAYER_POSITION runner{};  // none for no order
        bool isTaken = false;                // he is on his way

        bool isWaiting() const { return +runner && !isTaken; }
    };
    void GiveOrders();
    void ShowOrders();
    void Show(size_t index, bool isPossible, bool isOrdered);

    std::array<Ref<Button>, 4> button_On;    // to second, third and home, and all of them
    std::array<Ref<Button>, 3> button_Back;  // to first, second and third
    Ref<Button> button_AllBack;
    std::array<Order, 3> orders;  // to second, third and home
    std::array<bool, 4> isChecked{};

    FIELDS(StatePanel, button_On, button_Back, button_AllBack)
    METHODS(OnAdvance, OnReturn, OnAdvanceAll, OnReturnAll)
};
