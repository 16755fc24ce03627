#pragma once
#include "match/screens/GameStateUI.h"

class GameSimulationDetailUI;

// While the match plays by itself: its speed, and the details for as long as their button is held.
class SimulationPlayUI : public StateScreen {
public:
    NESTED_ENUM(SimulationUI, Settings, Detail, Max)

    void Init() override;

private:
    void OnSimulationDetail(bool isDetail);

    Ref<GameSimulationDetailUI> detailUI;

    FIELDS(StateScreen)
};
