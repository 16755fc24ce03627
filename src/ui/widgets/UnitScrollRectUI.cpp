/*
 * Fills a scrolling list with pooled copies of one template; the pool is made on first use if Init
 * hasn't run yet. ShowRows adds a row for each entry or, with an InfiniteScrollRect on the scroll
 * object, only as many as the window needs, and hands over the fill function for the rest. The
 * pool, the template and the content must all be there before a row can be added.
 */
#include "ui/widgets/UnitScrollRectUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/PageSnap.h"
#include "ui/widgets/scroll/InfiniteScrollRect.h"

COMPONENT(UnitScrollRectUI)

void UnitScrollRectUI::MakeInstancePool(int initCnt, int stepCnt) {
    if (!itemTemplate && templateID > 0) itemTemplate = UIResc(templateID).GetObject();
    // Made once; a later call with other counts leaves the pool as it is.
    if (itemTemplate && !goPool) goPool = InstancePool::MakeComponent(object(), itemTemplate, initCnt, stepCnt);
}

Ref<LayoutRect> UnitScrollRectUI::content() const {
    return scrollRectObject ? scrollRectObject->content : Ref<LayoutRect>();
}

Ref<SceneObject> UnitScrollRectUI::AddItem() {
    if (!isValid()) Init();
    auto item = isValid() ? goPool->AddChild(&content()->object()) : Ref<SceneObject>();
    if (!item) return {};
    item->SetLayerOfAll(object().layer);
    list.push_back(item);
    return item;
}

int UnitScrollRectUI::RowsSeen() const {
    int axis = isSideways() ? 0 : 1;
    float window = scrollRectObject->object().rect()->MeasuredSize()[axis];
    // A window of 500 over rows of 120 gives 4 + 2 = 6. The lower bound of 1 keeps a template
    // without a size from dividing by zero.
    return int(window / std::max(itemTemplate->rect()->Size()[axis], 1.0f)) + 2;  // with parts of one at both ends
}

void UnitScrollRectUI::ShowRows(int total, const Action<SceneObject&, int>& fill) {
    if (!isValid()) Init();
    if (!isValid()) return;
    RemoveAll();
    auto endless = scrollRectObject->object().Get<InfiniteScrollRect>();
    int rows = endless ? std::min(total, RowsSeen()) : total;
    for (int i = 0; i < rows; ++i) fill(*AddItem(), i);
    if (endless) {
        endless->OnStart(rows, total);
        endless->onItemUpdated = fill;
    }
    ResetPosition();
}

void UnitScrollRectUI::FillAgain(const Action<>& fill) {
    auto endless = isValid() ? scrollRectObject->object().Get<InfiniteScrollRect>() : nullptr;
    if (!endless || !endless->viewCount()) return fill();
    // Both are read before fill runs, because its ShowList removes the rows and goes back to the
    // start.
    const int first = endless->firstIndex();
    const float way = endless->WayTo(first);
    fill();
    endless->ShowEntry(first, way);
}

Ref<SceneObject> UnitScrollRectUI::FindItem(int idx) const {
    if (!isValid() || idx < 0 || size_t(idx) >= content()->object().childCount()) return {};
    return &content()->object().child(size_t(idx));
}

void UnitScrollRectUI::Remove(const Ref<SceneObject>& item) {
    if (!item) return;
    std::erase(list, item);
    goPool->Delete(item);
}

void UnitScrollRectUI::RemoveAll() {
    if (!isValid()) return;
    goPool->Remove(&content()->object());
    list.clear();
}

void UnitScrollRectUI::ResetPosition() {
    if (!isValid()) return;
    Vec2 at = scrollRectObject->NormalizedPosition();
    // Both movements end first, or they could carry the list away from the place set below.
    if (auto snap = scrollRectObject->object().Get<PageSnap>()) snap->Stop();
    scrollRectObject->StopMovement();
    // The start is x = 0 for a horizontal list and y = 1 for others; the other axis keeps its
    // value.
    scrollRectObject->SetNormalizedPosition(scrollRectObject->horizontal ? Vec2(0, at.y) : Vec2(at.x, 1));
}

void UnitScrollRectUI::Reposition() { isReposition = isValid(); }

void UnitScrollRectUI::OnLateFrame() {
    // The game's window may have grown.
    if (auto endless = dynamic_cast<InfiniteScrollRect*>(scrollRectObject.get()); endless && endless->viewCount() > 0)
        while (endless->viewCount() < std::min(endless->totalCount(), RowsSeen())) endless->AddRow(*AddItem());
    // Cleared before the layout runs, so a Reposition asked for meanwhile counts for the next
    // frame.
    const bool isDue = isReposition;
    isReposition = false;
    if (isDue && isValid()) Layout::UpdateNow(*content());
}

void UnitScrollRectUI::SetEnable(bool bEnable) {
    if (scrollRectObject) scrollRectObject->SetEnabled(bEnable);
}

bool UnitScrollRectUI::isSideways() const { return isValid() && scrollRectObject->horizontal; }

bool UnitScrollRectUI::IsStartPosition() const {
    return isSideways() && content()->Position().x >= -itemTemplate->rect()->MeasuredSize().x / 2;
}

bool UnitScrollRectUI::IsEndPosition() const {
    if (!isSideways()) return false;
    float view = scrollRectObject->object().rect()->MeasuredSize().x, whole = content()->MeasuredSize().x;
    // A view of 600 over content of 1000 ends at x = -400; with items 200 wide, anything from -300
    // down counts as the end.
    return content()->Position().x <= view - whole + itemTemplate->rect()->MeasuredSize().x / 2;
}
