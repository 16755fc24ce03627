#include "ui/ToolTipRC.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ToolTipRC)

void ToolTipRC::OnPressedToolTip() {
    UIUtil::SetActive(rtToolTip, true);
    // It lies over its whole layer, whatever comes after its element there.
    auto layer = object().GetAbove<Canvas>();
    if (auto own = rtToolTip ? rtToolTip->object().Get<Canvas>() : nullptr; own && layer)
        own->SetSortingOrder(layer->SortingOrder());
}

void ToolTipRC::OnReleaseToolTip() { UIUtil::SetActive(rtToolTip, false); }

void ToolTipRC::SetDesc(std::string_view desc) { UIUtil::SetText(text_Tooltip, desc); }

void ToolTipRC::SetPivot(Pivot pivot) {
    if (!rtToolTip || +pivot < 0 || +pivot > +Pivot::RightBottom) return;
    bool isRight = pivot == Pivot::RightTop || pivot == Pivot::RightBottom;
    bool isTop = pivot == Pivot::LeftTop || pivot == Pivot::RightTop;
    Vec2 corner(isRight ? 1 : 0, isTop ? 1 : 0);
    rtToolTip->SetAnchors(corner, corner);
    rtToolTip->SetPivot(corner);
}
