#pragma once
#include "modes/championship/bracket/ChampionshipScheduleBoxUI.h"

OTHER_POPUPS(ChampionshipCustomScheduleBoxUI)

// The bracket of a room that players have opened.
class ChampionshipCustomScheduleBoxUI : public ChampionshipScheduleBoxUI {
public:
    ChampionshipCustomScheduleBoxUI() : ChampionshipScheduleBoxUI(&UI::ChampionshipCustomScheduleBoxUI) {}

    static void Open();

private:
    FIELDS(ChampionshipScheduleBoxUI)
};
