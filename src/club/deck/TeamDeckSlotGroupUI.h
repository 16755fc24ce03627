#pragma once
#include "club/deck/TeamDeckSlotUI.h"

class TeamDeckSlotGroup;
class UnitScrollRectUI;

// A team's deck slots side by side.
class TeamDeckSlotGroupUI : public UIBase {
public:
    void Apply(const TeamDeckSlotGroup& group, const TeamDeck::SlotActions& actions);
    void OnShortcut();  // to the choice for the first free slot

private:
    Ref<UnitScrollRectUI> poolUI;
    int scrollLeastCount = 0;  // fewer slots fit side by side
    std::vector<Ref<TeamDeckSlotUI>> slotUIs;

    FIELDS(UIBase, poolUI, scrollLeastCount)
};
