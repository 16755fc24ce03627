/*
 * Works out boxes from anchors, sizes and the wishes of the parts, in three walks down the tree:
 * Extent for widths, Extent for heights, then Place for the transforms. The flags dirty,
 * dirtyBelow and moved let a walk skip branches where nothing changed, and are cleared only by
 * Place, since all three walks need them. Groups call back into Preferred, Flexible and Put while
 * Extent runs.
 */
#include "runtime/ui/Layout.h"

#include "runtime/object/SceneObject.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/LayoutPart.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

namespace {
// A part may ask for a size in the middle of a walk; this makes such a nested UpdateNow return
// instead of starting over.
bool isUpdating = false;

// The highest priority wins, and among equals the largest value: 40 and 50 at priority 0 give 50,
// but 30 at priority 1 beats both. Wishes below 0 don't count; with none left it returns -1.
template <class Wish>
float Strongest(const std::vector<LayoutPart*>& parts, Wish wish) {
    float best = -1;
    int priority = -1;
    for (LayoutPart* part : parts) {
        float value = wish(*part);
        if (value < 0 || part->priority() < priority) continue;
        best = part->priority() == priority ? std::max(best, value) : value;
        priority = part->priority();
    }
    return best;
}
}  // namespace

float Layout::Preferred(const LayoutRect& rect, int axis) {
    if (rect.preferred[axis] < 0) {
        float wish = Strongest(rect.parts, [axis](LayoutPart& part) { return part.Preferred(axis); });
        // What shares the room that is left needs none of its own.
        if (wish < 0) wish = Flexible(rect, axis) > 0 ? 0 : std::max(rect.size[axis], 0.0f);
        // Kept until ChangedSize or WidthChanged sets it back to -1, which means not yet asked.
        rect.preferred[axis] = wish;
    }
    return rect.preferred[axis];
}

float Layout::Flexible(const LayoutRect& rect, int axis) {
    return std::max(0.0f, Strongest(rect.parts, [axis](LayoutPart& part) { return part.Flexible(axis); }));
}

bool Layout::IsIgnored(const LayoutRect& rect) {
    return std::any_of(rect.parts.begin(), rect.parts.end(), [](LayoutPart* part) { return part->isIgnored(); });
}

bool Layout::GivesWay(const LayoutRect& rect) {
    return std::any_of(rect.parts.begin(), rect.parts.end(), [](LayoutPart* part) { return part->givesWay(); });
}

float Layout::Length(const LayoutRect& rect, int axis) { return rect.high[axis] - rect.low[axis]; }

// Writes the fields without ChangedSize, as the walk goes on to the children anyway. From 10 with
// length 40 and pivot 0.5 the position is 30, which Extent turns back into 10 to 50.
void Layout::Put(LayoutRect& child, int axis, float from, float length) {
    child.anchorMin[axis] = child.anchorMax[axis] = 0;
    child.size[axis] = length;
    child.position[axis] = from + length * child.pivot[axis];
}

void Layout::Extent(LayoutRect& rect, int axis, float parentLength, bool force) {
    if (!force && !rect.dirty && !rect.dirtyBelow) return;
    bool fits =
        std::any_of(rect.parts.begin(), rect.parts.end(), [axis](LayoutPart* part) { return part->fits(axis); });
    // The size is what comes on top of the stretch between the anchors. To be 50 long while
    // stretched over a parent of 200, it must be -150.
    if (fits) rect.size[axis] = Preferred(rect, axis) - parentLength * (rect.anchorMax[axis] - rect.anchorMin[axis]);
    float length = parentLength * (rect.anchorMax[axis] - rect.anchorMin[axis]) + rect.size[axis];
    float pivotAt =
        parentLength * (rect.anchorMin[axis] + (rect.anchorMax[axis] - rect.anchorMin[axis]) * rect.pivot[axis]) +
        rect.position[axis];
    // Measured from the parent's low edge. In a parent of 200, stretched with size -20, pivot 0.5
    // and position 0, the length is 180 and the pivot at 100, so it runs from 10 to 190.
    float low = pivotAt - length * rect.pivot[axis], high = low + length;
    bool resized = high - low != rect.high[axis] - rect.low[axis];
    if (low != rect.low[axis] || resized) rect.moved = true;
    rect.low[axis] = low;
    rect.high[axis] = high;
    if (resized && rect.graphic) rect.graphic->Resized();
    if (resized && axis == 0) WidthChanged(rect);
    bool isDriver = false;
    if (resized || rect.dirty)
        for (LayoutPart* part : rect.parts)
            if (part->placesChildren()) {
                part->PlaceChildren(axis);
                isDriver = true;
            }
    for (auto& child : rect.object().children())
        if (child->rect() && child->Active()) Extent(*child->rect(), axis, length, resized || isDriver);
}

// A text's height follows its width, and the heights of the groups above follow that.
void Layout::WidthChanged(LayoutRect& rect) {
    // Forgets the height worked out for the old width; dirty keeps the height walk from skipping
    // this rect.
    rect.preferred.y = -1;
    rect.dirty = true;
    for (LayoutRect* above = rect.Above(); above && above->isDrivenByChildren(); above = above->Above()) {
        above->preferred.y = -1;
        above->dirty = true;
    }
}

void Layout::Place(LayoutRect& rect, const LayoutRect* parent, bool force) {
    if (!force && !rect.moved && !rect.dirtyBelow && !rect.dirty) return;
    bool moved = force || rect.moved;
    if (moved && parent) {
        Vec2 parentLength = parent->high - parent->low;
        Vec2 length = rect.high - rect.low;
        const SceneObject& object = rect.object();
        Vec2 scale = Vec2(object.Scale());
        Quat turn = object.Rotation();
        // Around the z axis alone: the interface is flat.
        float angle = 2 * std::atan2(turn.z, turn.w), c = std::cos(angle), s = std::sin(angle);
        // The place of the pivot counts from the parent's pivot: 10 + 180 * 0.5 - 200 * 0.5 is 0,
        // centre on centre.
        rect.own = {Vec2(c, s) * scale.x, Vec2(-s, c) * scale.y,
                    rect.low + length * rect.pivot - parentLength * parent->pivot};
        rect.world = parent->world * rect.own;
    }
    rect.moved = rect.dirty = rect.dirtyBelow = false;
    for (auto& child : rect.object().children())
        if (child->rect() && child->Active()) Place(*child->rect(), &rect, moved);
}

void Layout::Update(LayoutRect& root) {
    if (isUpdating || (!root.dirty && !root.dirtyBelow && !root.moved)) return;
    Run(root, nullptr);
}

void Layout::Run(LayoutRect& rect, const LayoutRect* parent) {
    // Lowers the flag even when a part throws, or no layout would ever run again.
    struct Guard {
        Guard() { isUpdating = true; }
        ~Guard() { isUpdating = false; }
    } guard;
    Vec2 length = parent ? parent->high - parent->low : Vec2(0);
    Extent(rect, 0, length.x, false);
    Extent(rect, 1, length.y, false);
    Place(rect, parent, rect.moved);
}

void Layout::UpdateNow(const LayoutRect& rect) {
    if (isUpdating) return;
    const LayoutRect *root = &rect, *hidden = nullptr;
    for (;; root = root->Above()) {
        // Overwritten on the way up, so it ends as the highest inactive rect, whose whole branch
        // the walk from the root leaves out.
        if (!root->object().Active()) hidden = root;
        if (!root->Above()) break;
    }
    if (root->canvas) Screen::FitRoot(const_cast<LayoutRect&>(*root));
    Update(const_cast<LayoutRect&>(*root));
    // What is hidden is left out of the layout, until somebody asks for its size.
    if (hidden && hidden->Above() && (hidden->dirty || hidden->dirtyBelow || hidden->moved))
        Run(const_cast<LayoutRect&>(*hidden), hidden->Above());
}
