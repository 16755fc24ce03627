/*
 * Keeps the pages by index, puts their objects in that order and hands their number to the
 * UnitLoopScrollUI on the same object, whose onChangingItem moves the lit mark. Init_Add sizes the
 * slots before Add fills them; Add drops an index outside them, and empty slots are skipped.
 */
#include "ui/widgets/RollingScrollTrigger.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/PaginationParentUI.h"
#include "ui/widgets/UnitLoopScrollUI.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

COMPONENT(RollingScrollTrigger)

void RollingScrollTrigger::ClearPage() {
    pages.clear();
    UIUtil::DestroyChildren(paginationPivot);
}

void RollingScrollTrigger::Init_Add(int maxCount) { pages.assign(size_t(std::max(maxCount, 0)), {}); }

void RollingScrollTrigger::Add(int index, const Ref<UnitLoopScrollItem>& item) {
    if (index >= 0 && size_t(index) < pages.size()) pages[size_t(index)] = item;
}

void RollingScrollTrigger::Init() {
    for (int i = 0; i < int(pages.size()); ++i)
        if (pages[size_t(i)]) pages[size_t(i)]->Apply(i);
}

void RollingScrollTrigger::Sorting() {
    for (size_t i = 0; i < pages.size(); ++i)
        if (pages[i]) pages[i]->object().SetSiblingIndex(i);
}

void RollingScrollTrigger::Apply() {
    Sorting();
    int count = int(pages.size());
    if (usePagination && !marks) marks = PaginationParentUI::Make(paginationParentUI, paginationPivot, count);
    // Reset before the scroll starts below, which reports its shown page at once; OnChangeItem
    // then moves the mark if that page is not 0.
    marked = 0;
    if (marks) marks->Select(0);
    if (!loopScrollUI) {
        loopScrollUI = object().Get<UnitLoopScrollUI>();
        // Added only when the scroll is first found, so a repeated Apply doesn't subscribe again.
        if (loopScrollUI) loopScrollUI->onChangingItem.Add(Bind(this, &RollingScrollTrigger::OnChangeItem));
    }
    if (loopScrollUI) loopScrollUI->Apply(count, scrollLock, true);
}

void RollingScrollTrigger::OnChangeItem(int index) {
    if (index == marked || !marks) return;
    marked = index;
    marks->Select(index);
}
