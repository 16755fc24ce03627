#pragma once
#include "match/screens/GameStateUI.h"

class SimulationDetailPlayerInfoUI;
class SimulationRecordItemUI;
class SimulationScoreBoardUI;

// The line score, the batter against the pitcher, and what this half inning has brought.
class GameSimulationDetailUI : public StatePanel {
public:
    void OnSimulDetailInfo(bool isDetail);
    void OnExit(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ApplyPlayers() const;
    void ApplyRecords() const;

    Ref<SimulationScoreBoardUI> scoreUI;
    Ref<SimulationDetailPlayerInfoUI> pitcherUI, batterUI;
    std::vector<Ref<SimulationRecordItemUI>> lstItem;  // the latest first
    Ref<SceneObject> go_Empty;

    FIELDS(StatePanel, scoreUI, pitcherUI, batterUI, lstItem, go_Empty)
};
