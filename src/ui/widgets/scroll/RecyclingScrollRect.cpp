/*
 * Moves rows from one end of the content to the other as the list scrolls. SetContentPosition
 * calls UpdateItem, which measures the gap between the rows and the window, lets Skip shorten it
 * and has Move fill the rest row by row. Along turns boxes into spans that grow from the first row
 * to the last, so one calculation serves both directions.
 */
#include "ui/widgets/scroll/RecyclingScrollRect.h"

#include <algorithm>

#include "runtime/object/Reflect.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(RecyclingScrollRect)

RecyclingScrollRect::Span RecyclingScrollRect::Along(const Box& box) const {
    // Up is positive, so y is negated: a box from -300 to 0 becomes the span 0 to 300.
    return isVertical() ? Span{-box.max.y, -box.min.y} : Span{box.min.x, box.max.x};
}

void RecyclingScrollRect::Shift(float by) { ShiftContent(isVertical() ? Vec2(0, -by) : Vec2(by, 0)); }

// Runs against Shift: going on by a positive way moves the content up or to the left. What would
// overshoot the end is taken off.
void RecyclingScrollRect::ScrollBy(float way) {
    Vec2 by = isVertical() ? Vec2(0, way) : Vec2(-way, 0);
    SetContentPosition(content->Position() + by - Overshoot(by));
}

float RecyclingScrollRect::Spacing() const {
    if (auto line = content->object().Get<LineGroup>()) return line->spacing;
    auto grid = content->object().Get<GridGroup>();
    return grid ? grid->spacing[isVertical()] : 0;
}

float RecyclingScrollRect::Step(const SceneObject& row) const {
    return row.rect()->MeasuredSize()[isVertical()] + Spacing();
}

SceneObject* RecyclingScrollRect::RowAt(bool end) const {
    auto isRow = [](auto& child) { return child->Active() && child->rect(); };
    auto& rows = content->object().children();
    if (end) {
        auto row = std::find_if(rows.rbegin(), rows.rend(), isRow);
        return row == rows.rend() ? nullptr : row->get();
    }
    auto row = std::find_if(rows.begin(), rows.end(), isRow);
    return row == rows.end() ? nullptr : row->get();
}

// What is before the window holds all that comes after it in its place, so the content makes up for it.
float RecyclingScrollRect::Move(bool toEnd) {
    SceneObject* row = RowAt(!toEnd);
    if (!row) return 0;
    // Measured before Renew, which may change the row's length: this is the room it leaves in
    // front. A row that comes in at the start is measured after Renew instead, for the room it
    // takes there.
    if (toEnd) Shift(Step(*row));
    row->SetSiblingIndex(toEnd ? ~size_t(0) : 0);
    Renew(*row, toEnd);
    float step = Step(*row);
    if (!toEnd) Shift(-step);
    return step;
}

bool RecyclingScrollRect::UpdateItem() {
    if (!content || horizontal == vertical) return false;
    Span view = Along(ViewBox()), rows = Rows();
    // Rows that don't fill the window stay, since moving one would only open a gap at the other
    // end.
    if (rows.length() < view.length()) return false;
    bool atEnd = rows.end < view.end;
    float gap = Skip(atEnd ? view.end - rows.end : rows.start - view.start, atEnd);
    bool moved = false;
    // One round of the children at most, even if rows without length never close the gap.
    for (size_t i = content->object().childCount(); i > 0 && gap > 0.1f && HasMore(atEnd); --i) {
        gap -= Move(atEnd);
        moved = true;
    }
    return moved;
}

void RecyclingScrollRect::SetContentPosition(Vec2 position) {
    ScrollRect::SetContentPosition(position);
    UpdateItem();
}
