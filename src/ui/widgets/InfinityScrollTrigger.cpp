#include "ui/widgets/InfinityScrollTrigger.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "ui/widgets/PaginationParentUI.h"
#include "ui/widgets/scroll/LoopScrollRect.h"

COMPONENT(InfinityScrollTrigger)

void InfinityScrollTrigger::Init() {
    if (!isInit) {
        isInit = true;
        Apply();
    }
}

void InfinityScrollTrigger::Apply() {
    RefreshChild();
    if (uiLoopScroll) uiLoopScroll->dragLock = dragLock;
    if (usePagination) marks = PaginationParentUI::Make(paginationParentUI, paginationPivot, count());
}

void InfinityScrollTrigger::RefreshChild() {
    Restart();
    pages.clear();
    for (int i = 0; i < count(); ++i) pages.push_back(&content()->child(size_t(i)));
}

void InfinityScrollTrigger::Add(const Ref<SceneObject>& item) {
    Init();
    if (!item || !content()) return;
    item->SetParent(content().get());
    RefreshChild();
}

void InfinityScrollTrigger::CenterTo(int index) {
    if (uiSnap) uiSnap->CenterOn(index);
}

void InfinityScrollTrigger::ResetPage(bool immediate) {
    if (!immediate) return ResetPage();
    for (auto& page : pages)
        if (page) page->SetLast();
    Restart();
}

void InfinityScrollTrigger::ForceUpdateCanvas() {
    if (!uiLoopScroll) return;
    if (uiLoopScroll->IsLastItem())
        uiLoopScroll->ForceUpdateNextItem();
    else if (uiLoopScroll->IsFirstItem())
        uiLoopScroll->ForceUpdatePrevItem();
}

void InfinityScrollTrigger::ForceMoveNextScreen() {
    if (uiLoopScroll) uiLoopScroll->ForceUpdateNextItem();
}

void InfinityScrollTrigger::SetAnimation(bool value) {
    isAnimation = value;
    if (!value) deltaTime = 0;
}

void InfinityScrollTrigger::OnPage(int page, bool isThere) {
    if (marks) marks->Select(GetCenterIndex(page));
    if (isThere && uiLoopScroll) onChangeItem(uiLoopScroll->GetFirstItemIndex());
}
