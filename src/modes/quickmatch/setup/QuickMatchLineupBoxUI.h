#pragma once
#include "cardviews/lineup/LineupBoxUI.h"

OTHER_POPUPS(QuickMatchLineupBoxUI)

namespace QuickMatch {
struct Team;
}

// The lineup of a side of the quick match. The player can change his own, for this match only.
class QuickMatchLineupBoxUI : public LineupBoxUI {
public:
    static void Open(const QuickMatch::Team& team, LineupUI::OnChangePlayer onSwapPlayer,
                     LineupUI::OnChangePlayer onSwapPosition);
    static void Refresh(const QuickMatch::Team& team);  // its lineup or its decks have changed
    static void Close() { LineupBoxUI::Close(UI::QuickMatchLineupBoxUI); }

private:
    Ref<SceneObject> txtDesc;

    FIELDS(LineupBoxUI, txtDesc)
};
