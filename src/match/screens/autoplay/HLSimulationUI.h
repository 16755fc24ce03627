#pragma once
#include "match/screens/GameStateUI.h"

class SimulationPlayLogUI;
class SimulationPlayerInfoUI;
class SimulationScoreBoardUI;
class Text;

// The line score, who bats against whom, and the log of the half inning.
class HLSimulationUI : public StatePanel {
public:
    void OnEnter(State state) override;
    void OnExit(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ApplyPlayerInfo() const;

    Ref<SimulationScoreBoardUI> scoreUI;
    Ref<SimulationPlayerInfoUI> awayUI, homeUI;
    Ref<SimulationPlayLogUI> logUI;
    Ref<Text> label_Desc;

    FIELDS(StatePanel, scoreUI, awayUI, homeUI, logUI, label_Desc)
};
