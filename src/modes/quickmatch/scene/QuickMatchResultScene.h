#pragma once
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "runtime/object/Ref.h"

class QuickMatchResultSceneUI;

// Waits for what the match has earned, shows both, and offers another one. A result that the service refused is shown
// without a reward.
class QuickMatchResultScene : public QuickMatchSubSceneX {
public:
    using QuickMatchSubSceneX::QuickMatchSubSceneX;
    void Enter() override;
    void Exit() override;
    bool Back() override;
    void Refresh();  // the service has paid, or refused

private:
    void LeaveMatch();
    void OnClickRematch();
    void AskOpponent();
    static void InviteOpponent();

    Ref<QuickMatchResultSceneUI> subSceneUI;
    int rematchCount = 0;  // how often he may still ask for one
};
