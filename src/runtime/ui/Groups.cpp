/*
 * Measures and places children along one axis at a time, with y running up from the lower edge. A
 * line group adds up its children along its line and takes the largest across it; PlaceChildren
 * then shares out the room or shrinks those that give way. A grid works from equal cells. The
 * children are listed anew on each call, so the stored list is only working space.
 */
#include "runtime/ui/Groups.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(LineGroup)
COMPONENT(RowGroup)
COMPONENT(ColumnGroup)
COMPONENT(GridGroup)
COMPONENT(LayoutWish)
COMPONENT(SizeFitter)

namespace {
// Padding is written left, top, right, bottom; an axis has a low and a high end.
float Low(const Vec4& padding, int axis) { return axis ? padding.w : padding.x; }
float High(const Vec4& padding, int axis) { return axis ? padding.y : padding.z; }

void ListShown(const SceneObject& object, std::vector<LayoutRect*>& children) {
    children.clear();
    for (auto& child : object.children())
        if (child->Active() && child->rect() && !Layout::IsIgnored(*child->rect())) children.push_back(child->rect());
}

// With 40 to spare, Start gives 0 in a row but 40 in a column, since the low end of the vertical
// axis is the bottom.
float Aligned(LineGroup::Align align, int axis, float room) {
    // The start of a column is its upper end.
    if (align == LineGroup::Align::Center) return room / 2;
    return (align == LineGroup::Align::End) == (axis == 0) ? room : 0;
}
}  // namespace

void LineGroup::ListChildren(std::vector<LayoutRect*>& children) const {
    ListShown(object(), children);
    if (reversed) std::reverse(children.begin(), children.end());
}

float LineGroup::Preferred(int axis) const {
    ListChildren(children);
    float sum = 0, most = 0;
    for (LayoutRect* child : children) {
        float length = Layout::Preferred(*child, axis);
        sum += length;
        most = std::max(most, length);
    }
    // The lower bound keeps an empty group from subtracting a spacing.
    sum += spacing * float(std::max<int>(0, int(children.size()) - 1));
    return (axis == lineAxis() ? sum : most) + Low(padding, axis) + High(padding, axis);
}

void LineGroup::PlaceChildren(int axis) {
    ListChildren(children);
    if (axis == lineAxis())
        PlaceAlong(axis, children);
    else
        PlaceAcross(axis, children);
}

void LineGroup::PlaceAlong(int axis, const std::vector<LayoutRect*>& children) {
    // Also keeps size() - 1 below from wrapping around.
    if (children.empty()) return;
    float room =
        Layout::Length(rect(), axis) - Low(padding, axis) - High(padding, axis) - spacing * float(children.size() - 1);
    float shares = 0, yielding = 0;
    for (LayoutRect* child : children) {
        float length = Layout::Preferred(*child, axis);
        room -= length;
        shares += Layout::Flexible(*child, axis);
        if (Layout::GivesWay(*child)) yielding += length;
    }
    // Three children of 60 with a spacing of 10 in a length of 300 leave 100. If one of them has
    // the only share, it grows to 160.
    float perShare = shares > 0 && room > 0 ? room / shares : 0;
    // Children of 200 and 100 in a length of 240 lack 60. If only the first gives way it keeps 1 -
    // 60 / 200 = 0.7 and becomes 140. It never goes below zero; what is still lacking then
    // overflows.
    float kept = room < 0 && yielding > 0 ? std::max(1 + room / yielding, 0.0f) : 1;
    // Once children have grown or shrunk to fit, no room is left to align.
    float at = Low(padding, axis) + (perShare > 0 || kept < 1 ? 0 : Aligned(align, axis, room));
    auto place = [&](LayoutRect* child) {
        float length = Layout::Preferred(*child, axis) + perShare * Layout::Flexible(*child, axis);
        if (kept < 1 && Layout::GivesWay(*child)) length *= kept;
        Layout::Put(*child, axis, at, length);
        at += length + spacing;
    };
    // A column's first child stands at the top.
    if (axis == 0)
        std::for_each(children.begin(), children.end(), place);
    else
        std::for_each(children.rbegin(), children.rend(), place);
}

void LineGroup::PlaceAcross(int axis, const std::vector<LayoutRect*>& children) {
    float room = Layout::Length(rect(), axis) - Low(padding, axis) - High(padding, axis);
    for (LayoutRect* child : children) {
        float length = fill || Layout::Flexible(*child, axis) > 0 ? room : Layout::Preferred(*child, axis);
        // A child larger than the room gets a negative offset: when centred, 120 in 100 starts at
        // -10 and sticks out equally on both sides.
        Layout::Put(*child, axis, Low(padding, axis) + Aligned(crossAlign, axis, room - length), length);
    }
}

int GridGroup::ColumnCount() const {
    if (columns > 0) return columns;
    // The last column needs no spacing after it, so one is added to the room: 320 wide with cells
    // of 100 and a spacing of 10 gives 330 / 110 = 3. The small extra keeps rounding from losing a
    // column, and the minimum of 1 keeps the divisions by this count valid.
    float room = Layout::Length(rect(), 0) - padding.x - padding.z + spacing.x;
    return std::max(1, int((room + 0.01f) / (cell.x + spacing.x)));
}

float GridGroup::Preferred(int axis) const {
    ListShown(object(), children);
    int count = int(children.size()), across = ColumnCount();
    // Rows are rounded up: 7 children in 3 columns need 3. Without a fixed column count this
    // depends on the present width, so the width must be set before the height is asked for.
    int cells = axis == 0 ? std::min(across, count) : (count + across - 1) / across;
    return float(cells) * cell[axis] + float(std::max(0, cells - 1)) * spacing[axis] + Low(padding, axis) +
           High(padding, axis);
}

void GridGroup::PlaceChildren(int axis) {
    ListShown(object(), children);
    int across = ColumnCount();
    for (int i = 0; i < int(children.size()); ++i) {
        float step = cell[axis] + spacing[axis];
        // Rows are counted down from the top: in a height of 320 with cells of 100 and a spacing
        // of 10 they start at 220, 110 and 0.
        float at = axis == 0 ? padding.x + float(i % across) * step
                             : Layout::Length(rect(), 1) - padding.y - cell.y - float(i / across) * step;
        Layout::Put(*children[size_t(i)], axis, at, cell[axis]);
    }
}
