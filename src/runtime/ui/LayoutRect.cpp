/*
 * Keeps what is set for one rect and puts off the work: setters only raise flags up the tree, and
 * the getters for boxes, wishes and transforms call Layout::UpdateNow first, so they answer with
 * current values. Setting an equal value returns early and causes no new layout.
 */
#include "runtime/ui/LayoutRect.h"

#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutPart.h"
#include "runtime/ui/Screen.h"

COMPONENT(LayoutRect)

LayoutRect* LayoutRect::Above() const {
    // A root canvas ends the tree, even when its object has a parent.
    if (canvas && canvas->isRoot()) return nullptr;
    SceneObject* parent = object().parent();
    return parent ? parent->rect() : nullptr;
}

bool LayoutRect::isDrivenByChildren() const {
    return std::any_of(parts.begin(), parts.end(),
                       [](LayoutPart* part) { return part->placesChildren() || part->fits(0) || part->fits(1); });
}

void LayoutRect::ChangedSize() {
    preferred = Vec2(-1);
    // If this rect and the group above were both waiting already, with the group's wish forgotten,
    // the news has been passed on before and needn't climb again.
    bool wasDirty = dirty;
    dirty = true;
    LayoutRect* above = Above();
    // A group or fitter above may change its own size, or its other children's places.
    if (above && above->isDrivenByChildren() && !(wasDirty && above->dirty && above->preferred == Vec2(-1)))
        return above->ChangedSize();
    // May stop at the first rect already marked, because whoever marked it went on to the top.
    for (; above && !above->dirtyBelow; above = above->Above()) above->dirtyBelow = true;
    Screen::Changed();
}

void LayoutRect::ChildrenChanged() {
    if (isDrivenByChildren()) return ChangedSize();
    Moved();
}

void LayoutRect::VisibilityChanged() {
    moved = true;  // its parent may have gone elsewhere meanwhile
    ChangedSize();
}

void LayoutRect::Moved() {
    if (!moved) {
        moved = true;
        for (LayoutRect* above = Above(); above && !above->dirtyBelow; above = above->Above()) above->dirtyBelow = true;
    }
    Screen::Changed();
}

void LayoutRect::SetAnchors(Vec2 min, Vec2 max) {
    if (anchorMin == min && anchorMax == max) return;
    anchorMin = min;
    anchorMax = max;
    ChangedSize();
}

void LayoutRect::SetPivot(Vec2 value) {
    if (pivot == value) return;
    pivot = value;
    ChangedSize();
}

void LayoutRect::SetPosition(Vec2 value) {
    if (position == value) return;
    position = value;
    ChangedSize();
}

void LayoutRect::SetSize(Vec2 value) {
    if (size == value) return;
    size = value;
    ChangedSize();
}

void LayoutRect::SetOffsets(Vec2 min, Vec2 max) {
    // The size must be set first, as the position is worked out from it: offsets 10 and 50 with
    // pivot 0.5 give size 40 and position 30.
    SetSize(max - min);
    SetPosition(min + size * pivot);
}

Box LayoutRect::LocalBox() const {
    Layout::UpdateNow(*this);
    Vec2 length = high - low;
    // The pivot is the zero point: a length of 100 with pivot 0.25 runs from -25 to 75.
    return {-length * pivot, length * (Vec2(1) - pivot)};
}

float LayoutRect::Preferred(int axis) const {
    Layout::UpdateNow(*this);
    return Layout::Preferred(*this, axis);
}

const Affine& LayoutRect::ToScreen() const {
    Layout::UpdateNow(*this);
    return world;
}

Vec3 LayoutRect::WorldPosition() const { return Vec3(ToScreen().at, 0); }

void LayoutRect::SetWorldPosition(Vec3 pixels) {
    LayoutRect* above = Above();
    if (!above) return SetPosition(Vec2(pixels));
    // Both points go into the parent's space and only their difference is added, so the anchors
    // don't matter.
    Vec2 shift = above->ToLocal(Vec2(pixels)) - above->ToLocal(Vec2(WorldPosition()));
    SetPosition(position + shift);
}

Box LayoutRect::WorldBox() const {
    Box box = LocalBox();
    Box out{Vec2(1e9f), Vec2(-1e9f)};
    // All four corners are needed, since a turned box can have its extremes at any of them.
    for (Vec2 corner : {box.min, Vec2(box.min.x, box.max.y), box.max, Vec2(box.max.x, box.min.y)}) {
        out.min = glm::min(out.min, world(corner));
        out.max = glm::max(out.max, world(corner));
    }
    return out;
}

Vec2 LayoutRect::ToLocal(Vec2 pixels) const {
    const Affine& to = ToScreen();
    Vec2 from = pixels - to.at;
    // The determinant of the two axes; at scale 0 there is no way back, hence the zero result.
    // With both axes 2 long, unturned, and the pivot at 10, 10, the pixel 30, 20 becomes 10, 5.
    float area = to.x.x * to.y.y - to.x.y * to.y.x;
    if (area == 0) return Vec2(0);
    return Vec2(from.x * to.y.y - from.y * to.y.x, from.y * to.x.x - from.x * to.x.y) / area;
}

void LayoutRect::OnRemoved() { Screen::Changed(); }
