/*
 * Joins a ring of pages with a snap that stops on them, and turns the pages on a timer. Find looks
 * for both parts once and passes the snap's events on to OnPage. A page is a child's present place
 * in the content, while an index is the entry its item shows, so the two drift apart as the ring
 * turns. Restart and ChangeIndex set isRestarting so that OnPage isn't told of the jumps they make
 * themselves.
 */
#include "ui/widgets/scroll/LoopPager.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/PageSnap.h"
#include "ui/UIUtil.h"
#include "ui/widgets/scroll/LoopScrollRect.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

COMPONENT(LoopPager)

void LoopPager::Find() {
    if (isFound) return;
    // Set at once, so that the listeners below are added a single time however often Find is
    // called.
    isFound = true;
    if (!uiLoopScroll) uiLoopScroll = object().GetBelow<LoopScrollRect>();
    if (!uiSnap) uiSnap = object().GetBelow<PageSnap>();
    if (!uiSnap) return;
    uiSnap->Initialize();
    auto tell = [this](bool isThere) {
        return Bind(this, [this, isThere](int page) {
            if (!isRestarting) OnPage(page, isThere);
        });
    };
    uiSnap->onPageChanging.Add(tell(false));
    uiSnap->onPageChanged.Add(tell(true));
}

Ref<SceneObject> LoopPager::content() const {
    return uiLoopScroll && uiLoopScroll->content ? &uiLoopScroll->content->object() : nullptr;
}

void LoopPager::Restart() {
    Find();
    deltaTime = 0;
    isRestarting = true;
    // The ring goes first, so that the snap resets over pages that already stand at the start.
    if (uiLoopScroll) uiLoopScroll->ResetPosition();
    if (uiSnap) uiSnap->Reset();
    isRestarting = false;
}

int LoopPager::viewCount() const { return uiSnap ? uiSnap->viewCount() : 0; }

int LoopPager::GetCenterIndex(int page) const {
    auto pages = content();
    if (!pages || page < 0 || size_t(page) >= pages->childCount()) return -1;
    auto item = pages->child(size_t(page)).Get<UnitLoopScrollItem>();
    return item ? item->scrollIndex : -1;
}

void LoopPager::ChangePage(int page, bool immediate) {
    if (uiSnap) uiSnap->GoToPage(page, immediate);
}

void LoopPager::ChangeIndex(int index) {
    if (!uiLoopScroll) return;
    uiLoopScroll->ChangeIndex(index);
    isRestarting = true;
    // ChangeIndex of the ring has changed the order of the children, so the page has to be looked
    // up after it.
    for (int page = 0; uiSnap && page < uiSnap->pageCount(); ++page)
        if (GetCenterIndex(page) == index) uiSnap->GoToPage(page, true);
    isRestarting = false;
}

void LoopPager::ResetPage() {
    if (uiSnap) uiSnap->Reset();
}

void LoopPager::NextScreen() {
    auto pages = content();
    if (!pages || pages->childCount() < 2) return;
    // With the last child at the window's end there is no page to turn to, so one is brought round
    // first. PreviousScreen does the same at the other end.
    if (uiLoopScroll->IsLastItem()) uiLoopScroll->ForceUpdateNextItem();
    if (uiSnap) uiSnap->NextPage();
}

void LoopPager::PreviousScreen() {
    auto pages = content();
    if (!pages || pages->childCount() < 2) return;
    if (uiLoopScroll->IsFirstItem()) uiLoopScroll->ForceUpdatePrevItem();
    if (uiSnap) uiSnap->PreviousPage();
}

void LoopPager::SetupItem(const std::vector<Ref<UnitLoopScrollItem>>& templates) {
    Find();
    auto pages = content();
    if (!pages) return;
    UIUtil::DestroyChildren(pages);
    for (auto& item : templates) MakeUIWithPrefab<UnitLoopScrollItem>(pages, &item->object());
    Restart();
}

void LoopPager::OnFrame() {
    if (!isAnimation) return;
    // A drag holds the timer at 0, so a full animationTime passes after it before a page turns.
    deltaTime = uiLoopScroll && uiLoopScroll->isDragged() ? 0 : deltaTime + Clock::Delta();
    if (deltaTime < animationTime) return;
    deltaTime = 0;
    NextScreen();
}
