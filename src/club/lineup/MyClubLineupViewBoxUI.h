#pragma once
#include "club/lineup/LineupViewBoxOf.h"

// Anybody's club, with its decks and how it stands on the ladders.
class MyClubLineupViewBoxUI
    : public LineupViewBoxOf<MyClubLineupViewBoxUI, LineupUI::LadderViewSetInfo, UI::MyClubLineupViewBoxUI, 10054> {
private:
    void Apply() override;

    FIELDS(LineupViewBoxUI)
};
