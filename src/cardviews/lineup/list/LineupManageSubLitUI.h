#pragma once
#include "cards/PlayerPosition.h"
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class Dropdown;
class LineupManageCardUI;
class Text;
class UnitScrollRectUI;

// The cards of the farm or the inventory that could come into the lineup. While a fielder is picked there, only those
// who can take his position.
class LineupManageSubLitUI : public UIBase {
public:
    void Apply(const Shared<LineupUI::SetInfo>& info);
    void Refresh();
    void FillAgain(const Action<>& fill);  // it stays where it was scrolled to
    void SetSelectCard(int srcUID, int dstUID);
    const PlayerList& filteredList() const { return cards; }

    Action<Shared<PlayerBase>> onSelectPlayer;
    Action<int> onFiltering;
    Action<LineupUI::PlayerSort> onSorting;

private:
    bool isFilterLocked() const;
    PlayerPosition wantedPosition() const;  // Max while any will do
    bool Filtering(const PlayerBase& card) const;
    void ApplyScroll();
    void ApplyFilter();
    void ApplySorter();
    void ShowCount(size_t total);
    void UpdateItem(LineupManageCardUI& item, int index);
    void ShowPicks(LineupManageCardUI& item, int srcUID, int dstUID);
    void OnDropdownFiltering(int index);
    void OnDropdownSorting(int index);

    Ref<UnitScrollRectUI> unitScroll;
    Ref<SceneObject> goNone;
    Ref<Text> txtNoneDesc, txtCount;
    Ref<Dropdown> dropdownFilter, dropdownSorter;
    Shared<LineupUI::SetInfo> setInfo;
    PlayerList cards;

    FIELDS(UIBase, unitScroll, goNone, txtNoneDesc, txtCount, dropdownFilter, dropdownSorter)
    METHODS(OnDropdownFiltering, OnDropdownSorting)
};
