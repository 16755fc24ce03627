/*
 * Chooses the page to stop on after a drag. OnBeginDrag notes the time, OnEndDrag judges whether
 * it was a quick swipe, and PageAfterDrag turns one page for that or takes the nearest.
 */
#include "ui/widgets/scroll/InfiniteScrollSnap.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Screen.h"

COMPONENT(InfiniteScrollSnap)

void InfiniteScrollSnap::InitScroll(int page) {
    startPage = page;
    Initialize();
    onPageChanged(GetRelativePage());
}

int InfiniteScrollSnap::GetRelativePage(std::optional<int> nextPage) const {
    int page = nextPage.value_or(Page()), count = pageCount();
    // The remainder can be negative, so page -1 of 5 becomes (-1 + 5) % 5 = 4.
    return count ? (page % count + count) % count : page;
}

void InfiniteScrollSnap::Turn(int by) {
    if (!isMoving()) GoToPage(Page() + by);
}

bool InfiniteScrollSnap::OnBeginDrag(const Pointer&) {
    swipeBegan = Clock::UnscaledTime();
    return false;
}

void InfiniteScrollSnap::OnEndDrag(const Pointer& pointer) {
    float way = (pointer.position.x - pointer.pressedAt.x) / float(Screen::size().x);
    bool isQuick =
        Clock::UnscaledTime() - swipeBegan < 0.15 && std::abs(way) > minQuickSwipeAmount && std::abs(way) < 0.4f;
    // A finger that goes left brings the next page. Anything slower, shorter or longer leaves 0,
    // which also clears the last swipe.
    swipe = isQuick ? (way < 0 ? 1 : -1) : 0;
}

int InfiniteScrollSnap::PageAfterDrag() const { return swipe ? Page() + swipe : Nearest(); }
