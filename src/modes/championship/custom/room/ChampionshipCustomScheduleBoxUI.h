#pragma once
#include "modes/championship/bracket/ChampionshipScheduleBoxUI.h"

// The bracket of a room that players have opened.
class ChampionshipCustomScheduleBoxUI : public ChampionshipScheduleBoxUI {
public:
    static void Open();

private:
    FIELDS(ChampionshipScheduleBoxUI)
};
