#include "ui/widgets/scroll/RecyclingScrollRect.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Groups.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(RecyclingScrollRect)

RecyclingScrollRect::Span RecyclingScrollRect::Along(const Box& box) const {
    return isVertical() ? Span{-box.max.y, -box.min.y} : Span{box.min.x, box.max.x};
}

void RecyclingScrollRect::Shift(float by) { ShiftContent(isVertical() ? Vec2(0, -by) : Vec2(by, 0)); }

float RecyclingScrollRect::Step(const SceneObject& row) const {
    if (!row.Active() || !row.rect()) return 0;
    int axis = isVertical();
    float step = row.rect()->Size()[axis];
    if (auto line = content->object().Get<LineGroup>()) return step + line->spacing;
    if (auto grid = content->object().Get<GridGroup>()) return step + grid->spacing[axis];
    return step;
}

float RecyclingScrollRect::Move(bool toEnd) {
    SceneObject& rows = content->object();
    if (!rows.childCount()) return 0;
    SceneObject& row = rows.child(toEnd ? 0 : rows.childCount() - 1);
    float step = Step(row);
    row.SetSiblingIndex(toEnd ? ~size_t(0) : 0);
    Shift(toEnd ? step : -step);
    Renew(row, toEnd);
    return step;
}

bool RecyclingScrollRect::UpdateItem() {
    if (!content || horizontal == vertical) return false;
    Span view = Along(ViewBox()), rows = Rows();
    if (rows.length() < view.length()) return false;
    bool atEnd = rows.end < view.end;
    float gap = Skip(atEnd ? view.end - rows.end : rows.start - view.start, atEnd);
    bool moved = false;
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
