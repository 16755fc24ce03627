#pragma once
#include "ui/UIBase.h"

class Text;

// A button with two sides, of which one is chosen; a touch chooses the other. SelectButtonFrameUI makes it.
class SelectButtonFrameRC : public UIBase {
public:
    void SetButtonName(std::string_view left, std::string_view right);
    void SetStartState(bool bRight);

    Action<bool> onButtonAction;  // true: the right side

private:
    void OnClickButton();

    Ref<Text> text_LName, text_RName;
    bool isRight = false;

    FIELDS(UIBase, text_LName, text_RName)
    METHODS(OnClickButton)
};
