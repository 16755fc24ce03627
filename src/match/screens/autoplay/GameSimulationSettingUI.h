#pragma once
#include "match/screens/GameStateUI.h"

class UILabel;
class UnitChoiceUI;

// How fast auto play runs, and the button for details.
class GameSimulationSettingUI : public StatePanel {
public:
    Action<bool> onDetail;

    void Init() override;

protected:
    bool IsShownIn(State state) const override;

private:
    void ApplySpeed() const;
    void OnPressDown();
    void OnPressUp();
    void OnChooseSpeed(int speed);

    Ref<UILabel> txt_detail;
    std::vector<Ref<UnitChoiceUI>> speedButtons;  // the slowest first

    FIELDS(StatePanel, txt_detail, speedButtons)
    METHODS(OnPressDown, OnPressUp)
};
