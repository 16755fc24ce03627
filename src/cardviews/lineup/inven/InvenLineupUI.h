#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class InvenLineupCardSetUI;
class InvenLineupTopUI;
class UnitScrollRectUI;

// A club's inventory or its farm as a grid to choose from: the cards, then the places that are still free.
class InvenLineupUI : public UIBase {
public:
    struct SetInfo {
        void Reset();  // keeps the list that it is about, and the callbacks
        void ClearCardList() { selectedList.clear(); }
        bool IsSame(const PlayerBase& card) const;  // that person is selected more than once
        PlayerList filterSelList() const;           // the selection without such people

        RosterType rosterType = RosterType::Inven;
        int teamTID = 0;
        Shared<Roster> teamRoster;
        LineupUI::InvenFilter currentPosSort = LineupUI::InvenFilter::None;
        int currentStatSort = 0;
        bool isUserTeam = false, isViewMode = false, isMultiSelect = true;
        PlayerList selectedList;  // in the order of their choice
        Action<Shared<PlayerBase>> onSelectPlayer;
        Action<Shared<PlayerBase>> onLongPressPlayer;  // none for a card that was selected before
        Action<> onSelPosSort;
        Action<> onOpenRegistBox;  // a free place was tapped
    };

    void Apply(const Shared<SetInfo>& info);
    void Refresh();  // cards have come or gone: it stays where it was scrolled to
    const Shared<SetInfo>& setInfo() const { return mSetInfo; }
    const PlayerList& filteredList() const { return cards; }

    void OnSelectPlayer(Shared<PlayerBase> card);
    void OnLongPress(Shared<PlayerBase> card);
    void OnFilter(LineupUI::InvenFilter filter);
    void OnStatSort(int sort);

private:
    int capacity() const;
    void FillRow(InvenLineupCardSetUI& row, int index);
    bool IsSelected(const PlayerBase& card) const;
    void Select(const Shared<PlayerBase>& card, bool isSelected);

    Ref<InvenLineupTopUI> topUI;
    Ref<UnitScrollRectUI> unitScroll;
    Shared<SetInfo> mSetInfo;
    PlayerList cards;

    FIELDS(UIBase, topUI, unitScroll)
};
