#include "cardviews/lineup/inven/InvenLineupTopUI.h"

#include "cardviews/lineup/CardFilter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"

COMPONENT(InvenLineupTopUI)

void InvenLineupTopUI::Apply(LineupUI::InvenFilter filter, int sort) {
    shownFilter = filter;
    shownSort = sort;
    dropdownPosSort->SetOptions(LineupUI::FilterNames());
    dropdownPosSort->SetValue(+filter);

    std::vector<std::string> sorts;
    for (int i = 0; i < LineupUI::SortCount(filter); ++i)
        sorts.push_back(LineupUI::SortOption(LineupUI::SortName(filter, i)));
    dropdownStatSort->SetOptions(sorts);
    dropdownStatSort->SetValue(sort);
}

void InvenLineupTopUI::SetCount(int count, int capacity) {
    UIUtil::SetText(txtCountValue, Texts::cardsOfRoom, count, capacity);
}

void InvenLineupTopUI::OnDropdownPosSorting(int index) {
    auto filter = LineupUI::InvenFilter(index);
    if (shownFilter != filter) {
        shownFilter = filter;
        onFilter(filter);
    }
}

void InvenLineupTopUI::OnDropdownStatSorting(int index) {
    if (shownSort != index) {
        shownSort = index;
        onStatSort(index);
    }
}
