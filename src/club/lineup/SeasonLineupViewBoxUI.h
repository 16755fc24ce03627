#pragma once
#include "club/lineup/LineupViewBoxOf.h"

OTHER_POPUPS(SeasonLineupViewBoxUI)

// The player's club in its season, with all that its head coach does.
class SeasonLineupViewBoxUI
    : public LineupViewBoxOf<SeasonLineupViewBoxUI, LineupUI::SeasonViewSetInfo, UI::SeasonLineupViewBoxUI> {
private:
    void Apply() override;

    FIELDS(LineupViewBoxUI)
};
