#pragma once
#include "runtime/base/Color.h"
#include "runtime/object/Ref.h"

class LayoutRect;

namespace Manage::Utility {
// Of a zone where a batter hits that often; below 0 he hasn't been seen there.
Color GetHotColdColor(float value);

// How far the sides of a stretched rectangle lie inside of its parent
void SetRTLeft(const Ref<LayoutRect>& rect, float inset);
void SetRTRight(const Ref<LayoutRect>& rect, float inset);
void SetRTTop(const Ref<LayoutRect>& rect, float inset);
void SetRTBottom(const Ref<LayoutRect>& rect, float inset);
}  // namespace Manage::Utility
