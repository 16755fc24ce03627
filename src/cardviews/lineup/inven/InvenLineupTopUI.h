#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class Dropdown;
class Roster;
class Text;

// What stands over a list of cards: a position filter, an order, and how full the list is.
class InvenLineupTopUI : public UIBase {
public:
    void Apply(LineupUI::InvenFilter filter, int sort);  // tells nobody
    void SetCount(int count, int capacity);

    Action<LineupUI::InvenFilter> onFilter;
    Action<int> onStatSort;

private:
    void OnDropdownPosSorting(int index);
    void OnDropdownStatSorting(int index);

    Ref<Dropdown> dropdownPosSort, dropdownStatSort;
    Ref<Text> txtCountValue;
    LineupUI::InvenFilter shownFilter = LineupUI::InvenFilter::None;
    int shownSort = 0;

    FIELDS(UIBase, dropdownPosSort, dropdownStatSort, txtCountValue)
    METHODS(OnDropdownPosSorting, OnDropdownStatSorting)
};
