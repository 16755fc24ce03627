#pragma once
#include "facts/missions/Hof.h"
#include "runtime/object/Event.h"
#include "ui/UIBase.h"

class Dropdown;
class UnitScrollRectUI;

// The records of one page of the hall of fame, and the choice of one kind of them.
class HofListUI : public UIBase {
public:
    void Init() override;
    void Apply(const HofItemList& items, Hof::RecordType recordType, std::vector<std::string> subCategoryStrings);
    void Refresh(const HofItemList& items, Hof::RecordType recordType);

    Action<int> onChangedFilterDropdown;  // the position of the kind; -1 is all

private:
    void OnChangedFilterDropdown(int index) { onChangedFilterDropdown(index - 1); }

    Ref<UnitScrollRectUI> unitScollRect;
    Ref<Dropdown> dropdown_Filter;

    FIELDS(UIBase, unitScollRect, dropdown_Filter)
    METHODS(OnChangedFilterDropdown)
};
