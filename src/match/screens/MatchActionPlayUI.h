#pragma once
#include "match/screens/GameStateUI.h"

class GameMenuUI;

// What goes with the play itself: menu, scoreboard, who is up, rulings, pause and substitutions.
class MatchActionPlayUI : public StateScreen {
public:
    // The back key asks them in this order.
    NESTED_ENUM(MatchUI, PausePopup, _menu, _board, GetScore, PitcherAdmission, BatterAdmission, MissionInfo,
                InningChange, _playerInfo, HitResult, Timer, Message, PlayerChange, PitcherChange, RunnerChange, Alarm,
                HoldMessage = 19, StraightBBMessage, SwingCall, Hint, Max)

    Action<> onTutorialPause;  // in place of the pause popup

    Ref<GameMenuUI> menu() const { return menuUI; }
    void Init() override;
    void OnEnter(State state) override;

protected:
    bool IsShownIn(State state) const override;

private:
    void OnTime();

    Ref<GameMenuUI> menuUI;
    Ref<UIBase> pausePopupUI;

    FIELDS(StateScreen)
};
