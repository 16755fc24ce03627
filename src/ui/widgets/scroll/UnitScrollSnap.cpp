/*
 * Tells which item is in the middle, by its place in the order found at Init. Children change
 * places as a list goes round, so IndexOf turns a page into that fixed index and Move goes the
 * other way. onCentering follows the nearest item during a move; onCenter comes with
 * onPageChanged.
 */
#include "ui/widgets/scroll/UnitScrollSnap.h"

#include <algorithm>

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/ScrollRect.h"

COMPONENT(UnitScrollSnap)

void UnitScrollSnap::Init() {
    items.clear();
    center = 0;
    // Takes off the listener of an earlier Init, or onCenter would be sent twice.
    onPageChanged.Remove(pageListener);
    Initialize();
    if (!scroll || !scroll->content) return;
    for (auto& child : scroll->content->object().children()) items.push_back(child.get());
    if (items.empty()) return;
    pageListener = onPageChanged.Add(Bind(this, [this](int page) { onCenter(center = IndexOf(page)); }));
    onCentering(0);
    onCenter(0);
}

int UnitScrollSnap::IndexOf(int page) const {
    auto item = std::ranges::find(items, Ref<SceneObject>(&scroll->content->object().child(size_t(page))));
    // An item that isn't found gives the size of the list, which the remainder turns into 0.
    return int(item - items.begin()) % int(items.size());
}

void UnitScrollSnap::Move(int index) {
    int count = int(items.size());
    if (count == 0) return;
    // Wraps both ways: with 4 items, -1 gives 3 and 4 gives 0.
    auto& item = items[size_t((index % count + count) % count)];
    if (item) GoToPage(int(item->SiblingIndex()));
}

bool UnitScrollSnap::OnBeginDrag(const Pointer&) {
    if (scroll && scroll->isDragged()) onBeginDrag();
    return false;
}

void UnitScrollSnap::OnLateFrame() {
    PageSnap::OnLateFrame();
    if (items.empty() || !isMoving()) return;
    int nearest = IndexOf(Nearest());
    if (center != nearest) {
        center = nearest;
        onCentering(nearest);
    }
}
