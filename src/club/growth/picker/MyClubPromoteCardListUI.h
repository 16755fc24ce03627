#pragma once
#include "club/growth/picker/MyClubPromoteLineupUI.h"

class InvenLineupCardSetUI;
class Text;
class UnitScrollRectUI;

// The picker's cards, three in a row, and the free places of their list after them.
class MyClubPromoteCardListUI : public UIBase {
public:
    void Apply(const MyClubPromoteLineupUI::SetInfo& setInfo);
    void SetSelect(const PlayerList& selected);
    void RefreshScroll(const PlayerList& selected);

    Action<Shared<PlayerBase>> onSelectPlayer;

private:
    void UpdateItems(InvenLineupCardSetUI& row, int realIndex);

    PlayerList filteredList, selPlayers;
    int slotCount = 0;
    Ref<UnitScrollRectUI> unitScroll;
    Ref<SceneObject> go_Empty, go_ToPacks;
    Ref<Text> text_Empty;

    FIELDS(UIBase, unitScroll, go_Empty, go_ToPacks, text_Empty)
};
