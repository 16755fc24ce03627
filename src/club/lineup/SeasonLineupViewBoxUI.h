#pragma once
#include "club/lineup/LineupViewBoxOf.h"

// The player's club in its season, with all that its head coach does.
class SeasonLineupViewBoxUI
    : public LineupViewBoxOf<SeasonLineupViewBoxUI, LineupUI::SeasonViewSetInfo, UI::SeasonLineupViewBoxUI, 10026> {
private:
    void Apply() override;

    FIELDS(LineupViewBoxUI)
};
