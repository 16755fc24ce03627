#pragma once
#include <optional>

#include "runtime/ui/PageSnap.h"

// Turns one page for a quick swipe, and otherwise stops on the page that is seen.
class InfiniteScrollSnap : public PageSnap {
public:
    void InitScroll(int page);
    void MoveRight() { Turn(1); }
    void MoveLeft() { Turn(-1); }
    int GetRelativePage(std::optional<int> nextPage = {}) const;  // round and round

    bool OnBeginDrag(const Pointer&) override;
    void OnEndDrag(const Pointer& pointer) override;

protected:
    int PageAfterDrag() const override;

private:
    void Turn(int by);

    float minQuickSwipeAmount = 0.05f;  // of the screen's width
    double swipeBegan = 0;
    int swipe = 0;  // the pages that the last drag turned

    FIELDS(PageSnap, minQuickSwipeAmount)
    METHODS(MoveRight, MoveLeft)
};
