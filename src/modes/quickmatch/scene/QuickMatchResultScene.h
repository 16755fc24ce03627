#pragma once
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "runtime/object/Ref.h"

class QuickMatchResultSceneUI;

// Reports the match, waits for what it has earned, shows both, and offers another one.
class QuickMatchResultScene : public QuickMatchSubSceneX {
public:
    using QuickMatchSubSceneX::QuickMatchSubSceneX;
    void Enter() override;
    void Exit() override;
    bool Back() override;
    void Refresh() override;

private:
    void Report();
    void LeaveMatch();
    void OnClickRematch();
    void AskOpponent();
    static void InviteOpponent();

    Ref<QuickMatchResultSceneUI> subSceneUI;
    int rematchCount = 0;  // how often he may still ask for one
};
