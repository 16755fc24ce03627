/*
 * Picks the colour of a hitting zone and moves single sides of a rectangle while the other three
 * stay put.
 */
#include "cards/utility/ScreenUtility.h"

#include "foundation/tables/ContentsColorTBL.h"
#include "runtime/ui/LayoutRect.h"

namespace Manage {
Color Utility::GetHotColdColor(float value) {
    if (value < 0) return ContentsColorTBL::GetColor(3);
    bool isHot = value > 0.3f;
    // The stronger colour starts above 0.3: 0.25 gives colour 14 at alpha 0.55, 0.35 gives colour
    // 22 at alpha 0.35.
    return ContentsColorTBL::GetColor(isHot ? 22 : 14).WithAlpha(isHot ? value : value + 0.3f);
}

void Utility::SetRTLeft(const Ref<LayoutRect>& rect, float inset) {
    if (rect) rect->SetOffsets({inset, rect->OffsetMin().y}, rect->OffsetMax());
}

void Utility::SetRTRight(const Ref<LayoutRect>& rect, float inset) {
    // The upper offsets grow outwards, so an inset of 10 is stored as -10.
    if (rect) rect->SetOffsets(rect->OffsetMin(), {-inset, rect->OffsetMax().y});
}

void Utility::SetRTTop(const Ref<LayoutRect>& rect, float inset) {
    if (rect) rect->SetOffsets(rect->OffsetMin(), {rect->OffsetMax().x, -inset});
}

void Utility::SetRTBottom(const Ref<LayoutRect>& rect, float inset) {
    if (rect) rect->SetOffsets({rect->OffsetMin().x, inset}, rect->OffsetMax());
}
}  // namespace Manage
