/*
 * Measures the first and the last item once, then in each late frame compares what is hidden
 * beyond either end with half of those sizes and switches the two marks.
 */
#include "ui/widgets/UnitScrollArrowUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "ui/UIUtil.h"

COMPONENT(UnitScrollArrowUI)

bool UnitScrollArrowUI::isVertical() const { return targetScroll->vertical; }

void UnitScrollArrowUI::Init() {
    // Without items measured stays false, so the next call tries again.
    if (measured || !isValid() || !targetScroll->content) return;
    auto& items = targetScroll->content->object().children();
    if (items.empty() || !items.front()->rect() || !items.back()->rect()) return;
    minItemSize = items.front()->rect()->MeasuredSize()[isVertical()];
    maxItemSize = items.back()->rect()->MeasuredSize()[isVertical()];
    measured = true;
}

void UnitScrollArrowUI::OnStarted() {
    if (isPlayOnStart) Init();
}

// A list that moves both ways has no start and no end.
Vec2 UnitScrollArrowUI::Hidden() const {
    if (!isValid() || !targetScroll->content || targetScroll->vertical == targetScroll->horizontal) return Vec2(0);
    Box view = targetScroll->object().rect()->WorldBox(), content = targetScroll->content->WorldBox();
    Vec2 before = view.min - content.min, after = content.max - view.max;
    // In a vertical list the start is the end with the greater y. A view from 0 to 100 over
    // content from -250 to 100 gives (0, 250) at scale 1: nothing before, 250 to come.
    return (isVertical() ? Vec2(after.y, before.y) : Vec2(before.x, after.x)) / Screen::scale();
}

void UnitScrollArrowUI::OnLateFrame() {
    if (!isValid()) return;
    bool isMove = targetScroll->isDragged();
    UIUtil::SetActive(moreMinObject, !isMove && IsMoreMin());
    UIUtil::SetActive(moreMaxObject, !isMove && IsMoreMax());
}
