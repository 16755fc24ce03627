/*
 * Cuts the records into pages of as many as there are tabs and shows one page; turning it runs
 * SetData again on a copy of the same records.
 */
#include "ui/widgets/UnitTabListExUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(UnitTabListExUI)

void UnitTabListExUI::Apply() { throw Error("Don't use!!"); }

void UnitTabListExUI::SetData(const std::vector<UnitTabUI::SetInfo>& setInfos, int startPage, int startDisplayIndex) {
    records = setInfos;
    MakeTabs(displayCount);
    // Rounds up: 12 records on 5 tabs give 16 / 5 - 1 = 2 as the last page.
    int slots = int(tabUIs.size()), last = std::max((int(records.size()) + slots - 1) / std::max(slots, 1) - 1, 0);
    shownPage = std::clamp(startPage, 0, last);
    startSlot = std::clamp(startDisplayIndex, 0, std::max(slots - 1, 0));
    auto first = records.begin() + std::min(shownPage * slots, int(records.size()));
    std::vector shown(first, first + std::min<ptrdiff_t>(slots, records.end() - first));
    // Click comes to this only for a record without an onClickEvent or onClickAction.
    for (int slot = 0; auto& info : shown) info.onClickIndex = Bind(this, [this, slot = slot++](int) { Adjust(slot); });
    UnitTabListUI::SetData(shown);
    if (startSlot < int(shown.size())) tabUIs[size_t(startSlot)]->Adjust(true);
    onEndPage(shownPage == 0, shownPage == last);
}
