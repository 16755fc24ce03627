#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Text;

// The box of an attached tooltip.
class ToolTipRC : public UIBase {
public:
    // The corner that it shares with its element: from there it grows over it, and beyond.
    NESTED_ENUM(Pivot, LeftTop, RightTop, LeftBottom, RightBottom)

    void Init() override { OnReleaseToolTip(); }
    void OnPressedToolTip();
    void OnReleaseToolTip();
    void SetDesc(std::string_view desc);
    void SetPivot(Pivot pivot);

private:
    Ref<Text> text_Tooltip;
    Ref<LayoutRect> rtToolTip;

    FIELDS(UIBase, text_Tooltip, rtToolTip)
};
