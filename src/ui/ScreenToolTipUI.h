#pragma once
#include "ui/UIBase.h"

class Image;
class Text;

// A tooltip that lies over everything, at a place of the screen.
class ScreenToolTipUI : public UIBase {
public:
    static void Open(Vec2 position, std::string_view text, std::string_view title = {}, bool blackout = false);
    static void Close();

private:
    void Active(Vec2 position, std::string_view title, std::string_view desc, bool blackout);

    Ref<LayoutRect> rc_tooltip;
    Ref<SceneObject> image_Blackout;
    Ref<Text> text_TooltipTitle, text_TooltipDesc;

    FIELDS(UIBase, rc_tooltip, image_Blackout, text_TooltipTitle, text_TooltipDesc)
};
