#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Graphic;

// A button with a word, and a line along its edge where another one follows.
class PageButtonUI : public UIBase {
public:
    void Apply(int stringTID, Action<> onClick, bool isViewBorderGraphic);

private:
    Ref<Button> button;
    Ref<Graphic> image_Line;

    FIELDS(UIBase, button, image_Line)
};
