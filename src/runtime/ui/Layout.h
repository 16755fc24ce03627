#pragma once
#include "runtime/base/Math.h"

class LayoutRect;

// Lays out what changed. Widths first, then heights, then places on the screen.
class Layout {
public:
    static void Update(LayoutRect& root);
    // Right now, for one tree whose sizes somebody needs in the middle of a frame.
    static void UpdateNow(const LayoutRect& rect);

    // For groups: a child's wishes, and its place in the parent's box on one axis.
    static float Preferred(const LayoutRect& rect, int axis);
    static float Flexible(const LayoutRect& rect, int axis);
    static bool GivesWay(const LayoutRect& rect);
    static void Put(LayoutRect& child, int axis, float from, float length);
    static bool IsIgnored(const LayoutRect& rect);
    static float Length(const LayoutRect& rect, int axis);

private:
    static void Extent(LayoutRect& rect, int axis, float parentLength, bool force);
    static void WidthChanged(LayoutRect& rect);
    static void Run(LayoutRect& rect, const LayoutRect* parent);
    static void Place(LayoutRect& rect, const LayoutRect* parent, bool force);
};
