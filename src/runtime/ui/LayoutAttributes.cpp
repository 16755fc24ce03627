// How a template says where something lies.
#include "runtime/object/FieldKinds.h"
#include "runtime/ui/LayoutRect.h"

namespace {
// Anchors are shares of the parent, 0 at the left or bottom and 1 at the right or top. Where min
// and max differ, the rect stretches on that axis.
struct Anchor {
    std::string_view name;
    Vec2 min, max;
};
const Anchor anchors[] = {
    {"center", {.5f, .5f}, {.5f, .5f}},     {"stretch", {0, 0}, {1, 1}},       {"left", {0, .5f}, {0, .5f}},
    {"right", {1, .5f}, {1, .5f}},          {"top", {.5f, 1}, {.5f, 1}},       {"bottom", {.5f, 0}, {.5f, 0}},
    {"top-left", {0, 1}, {0, 1}},           {"top-right", {1, 1}, {1, 1}},     {"bottom-left", {0, 0}, {0, 0}},
    {"bottom-right", {1, 0}, {1, 0}},       {"stretch-top", {0, 1}, {1, 1}},   {"stretch-bottom", {0, 0}, {1, 0}},
    {"stretch-left", {0, 0}, {0, 1}},       {"stretch-right", {1, 0}, {1, 1}}, {"stretch-middle", {0, .5f}, {1, .5f}},
    {"stretch-center", {.5f, 0}, {.5f, 1}},
};

// What a rect is made of.
struct RectFields {
    // References into the LayoutRect itself, so each method changes it directly.
    Vec2 &anchorMin, &anchorMax, &pivot, &position, &size;

    // An unknown name changes nothing. A known one also resets the position and, on stretched
    // axes, the size, so attributes for these must be read after it. The pivot goes midway between
    // the anchors: stretch-top gives 0.5, 1.
    bool HangOn(std::string_view text) {
        const auto anchor = std::ranges::find(anchors, text, &Anchor::name);
        if (anchor == std::end(anchors)) return false;
        anchorMin = anchor->min;
        anchorMax = anchor->max;
        pivot = (anchor->min + anchor->max) * 0.5f;
        position = Vec2(0);
        for (int axis : {0, 1})
            if (anchorMin[axis] != anchorMax[axis]) size[axis] = 0;
        return true;
    }

    // All sides, or left top right bottom
    bool KeepMargin(std::string_view text) {
        float all = 0;
        Vec4 sides{0};
        if (FieldText::Read(all, text))
            sides = Vec4(all);
        else if (!FieldText::Read(sides, text))
            return false;
        anchorMin = {0, 0};
        anchorMax = {1, 1};
        // Sides left 10, top 20, right 30, bottom 40 give min 10, 40 and max -30, -20, so the size
        // is -40, -60. With the pivot in the middle the position is -10, 10; a pivot changed
        // afterwards would shift the box.
        const Vec2 min{sides.x, sides.w}, max{-sides.z, -sides.y};
        size = max - min;
        position = min + size * pivot;
        return true;
    }

    // A side hangs on its own side of the parent, that far inside; two opposite ones stretch.
    void HangSide(int axis, bool isHigh, float inside) {
        const float side = isHigh ? 1.0f : 0.0f, opposite = 1 - side;
        // Unless anchors and pivot all sit on the opposite side, this side simply takes over and
        // the size stays.
        if (anchorMin[axis] != opposite || anchorMax[axis] != opposite || pivot[axis] != opposite) {
            anchorMin[axis] = anchorMax[axis] = pivot[axis] = side;
            position[axis] = isHigh ? -inside : inside;
            return;
        }
        // The opposite side's distance is read back from the position. Left 10 and then right 30
        // give size -40 and position -10: in a parent of 200 that is 10 to 170.
        const float other = isHigh ? position[axis] : -position[axis];
        const float low = isHigh ? other : inside, high = isHigh ? inside : other;
        anchorMin[axis] = 0;
        anchorMax[axis] = 1;
        pivot[axis] = 0.5f;
        size[axis] = -(low + high);
        position[axis] = (low - high) * 0.5f;
    }
};
}  // namespace

bool LayoutRect::ReadAttribute(std::string_view name, std::string_view text) {
    RectFields fields{anchorMin, anchorMax, pivot, position, size};
    if (name == "anchor") return fields.HangOn(text);
    if (name == "margin") return fields.KeepMargin(text);
    if (name == "size") return FieldText::Read(size, text);
    if (name == "width") return FieldText::Read(size.x, text);
    if (name == "height") return FieldText::Read(size.y, text);
    if (name == "at") return FieldText::Read(position, text);
    if (name == "pivot") return FieldText::Read(pivot, text);
    const bool isHigh = name == "right" || name == "top";
    // An unknown name gets axis 1 here as well, but is turned away before the axis is used.
    const int axis = name == "left" || name == "right" ? 0 : 1;
    float inside = 0;
    if (!isHigh && name != "left" && name != "bottom") return false;
    if (!FieldText::Read(inside, text)) return false;
    fields.HangSide(axis, isHigh, inside);
    return true;
}
