/*
 * Keeps pages or rows in a ring, with the base class bringing them round as the list moves. Renew
 * passes each one that comes in to onItemUpdated. Jumps place the rows first and then call
 * UpdateItem to close the gap that this leaves in the window.
 */
#include "ui/widgets/scroll/LoopScrollRect.h"

#include <algorithm>

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

COMPONENT(LoopScrollRect)

bool LoopScrollRect::OnBeginDrag(const Pointer& pointer) {
    // The lock is asked first, so a locked ring neither starts a drag nor sends onDragBegin.
    if (dragLock || !ScrollRect::OnBeginDrag(pointer)) return false;
    onDragBegin();
    return true;
}

void LoopScrollRect::OnEndDrag(const Pointer& pointer) {
    ScrollRect::OnEndDrag(pointer);
    onDragEnd();
}

void LoopScrollRect::ResetPosition() {
    if (!content) return;
    StopMovement();
    Shift(Along(ViewBox()).start - Rows().start);
}

void LoopScrollRect::ChangeIndex(int index) {
    if (!content) return;
    auto items = content->object().GetAllBelow<UnitLoopScrollItem>();
    std::ranges::stable_sort(items, {}, [](auto& item) { return item->scrollIndex; });
    float before = 0;
    for (auto& item : items) {
        item->object().SetLast();
        // Adds up what lies before the wanted item. With items 0, 1 and 2 of 300 each and no
        // spacing, index 2 gives 600; after that shift a window of 600 has a gap of 300, and item
        // 0 goes to the end to fill it.
        if (item->scrollIndex < index) before += Step(item->object());
    }
    ResetPosition();
    Shift(-before);
    UpdateItem();
}

void LoopScrollRect::ForceUpdate(bool toEnd) {
    if (!content || horizontal == vertical) return;
    Move(toEnd);
    UpdateItem();
}

bool LoopScrollRect::IsFirstItem() const {
    return content && horizontal != vertical && std::abs(Rows().start - Along(ViewBox()).start) <= 1;
}

bool LoopScrollRect::IsLastItem() const {
    return content && horizontal != vertical && std::abs(Rows().end - Along(ViewBox()).end) <= 1;
}

int LoopScrollRect::GetFirstItemIndex() const {
    if (!content) return -1;
    float start = Along(ViewBox()).start;
    for (auto& item : content->object().GetAllBelow<UnitLoopScrollItem>()) {
        if (!item->isActive()) continue;
        Box box = item->rectTransform()->WorldBox();
        Span place = Along({View().ToLocal(box.min), View().ToLocal(box.max)});
        float middle = (place.start + place.end) / 2 - start;
        // The middle has to lie within one item's length of the start. With items of 100, one at
        // -30 to 70 counts (20), but one at -60 to 40 doesn't (-10), and the next one is taken.
        if (middle > 0 && middle < place.length()) return item->scrollIndex;
    }
    return -1;
}
