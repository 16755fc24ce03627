#pragma once
#include "ui/widgets/UnitTabListUI.h"

// Tabs in pages, for more records than there is room.
class UnitTabListExUI : public UnitTabListUI {
public:
    void SetData(const std::vector<UnitTabUI::SetInfo>& setInfos, int startPage, int startDisplayIndex);
    void SetPrevPage() { Turn(-1); }
    void SetNextPage() { Turn(1); }
    void Apply() override;  // only for tabs on one page
    int page() const { return shownPage; }
    int RecordIndex(int slot) const { return shownPage * displayCount + slot; }  // of a tab on that page

    Action<bool, bool> onEndPage;  // whether the first page is shown, and the last one

private:
    void Turn(int by) { SetData(std::vector(records), shownPage + by, startSlot); }

    std::vector<UnitTabUI::SetInfo> records;
    int shownPage = 0, startSlot = 0;

    FIELDS(UnitTabListUI)
    METHODS(SetPrevPage, SetNextPage)
};
