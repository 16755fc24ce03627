/*
 * Gives a looping scroll its items, newly made when there is a unitScroll and otherwise taken from
 * the existing content, then restarts the paging and, if asked, reports the index shown. Later
 * page moves reach OnPage, which passes them on as changing or changed.
 */
#include "ui/widgets/UnitLoopScrollUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "ui/widgets/scroll/LoopScrollRect.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

COMPONENT(UnitLoopScrollUI)

std::vector<Ref<UnitLoopScrollItem>> UnitLoopScrollUI::MakeItems(int count) {
    std::vector<Ref<UnitLoopScrollItem>> items;
    unitScroll->RemoveAll();
    for (int i = 0; i < count; ++i) {
        // Kept even when empty, so that a place in the list still equals the item's index.
        items.push_back(unitScroll->AddItem<UnitLoopScrollItem>());
        if (items.back()) items.back()->Apply(i);
    }
    unitScroll->SetEnable(count > 1);  // a single page stays where it is
    return items;
}

std::vector<Ref<UnitLoopScrollItem>> UnitLoopScrollUI::TakeItems() {
    std::vector<Ref<UnitLoopScrollItem>> items;
    auto pages = content();
    for (size_t i = 0; pages && i < pages->childCount(); ++i) {
        auto item = pages->child(i).Get<UnitLoopScrollItem>();
        // Left out of the list, but its number stays used: if child 1 is skipped, the next item is
        // still applied as 2.
        if (!item) continue;
        items.push_back(item);
        item->Apply(int(i));
    }
    return items;
}

std::vector<Ref<UnitLoopScrollItem>> UnitLoopScrollUI::Apply(int count, bool dragLock, bool activeInvoke) {
    auto items = unitScroll ? MakeItems(count) : TakeItems();
    Restart();
    if (uiLoopScroll) uiLoopScroll->dragLock = dragLock;
    if (!activeInvoke) return items;
    // Becomes 0 without a snap or when GetCenterIndex gives a negative index, so both events still
    // fire; OnPage stays silent for a negative index.
    int shown = std::max(uiSnap ? GetCenterIndex(uiSnap->Page()) : 0, 0);
    onChangingItem(shown);
    onChangeItem(shown);
    return items;
}

void UnitLoopScrollUI::OnPage(int page, bool isThere) {
    int index = GetCenterIndex(page);
    if (index >= 0) (isThere ? onChangeItem : onChangingItem)(index);
}
