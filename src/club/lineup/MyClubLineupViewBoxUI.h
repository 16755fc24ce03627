#pragma once
#include "club/lineup/LineupViewBoxOf.h"

OTHER_POPUPS(MyClubLineupViewBoxUI)

// Anybody's club, with its decks and how it stands on the ladders.
class MyClubLineupViewBoxUI
    : public LineupViewBoxOf<MyClubLineupViewBoxUI, LineupUI::LadderViewSetInfo, UI::MyClubLineupViewBoxUI> {
private:
    void Apply() override;

    FIELDS(LineupViewBoxUI)
};
