#pragma once
#include "ui/UIBase.h"

class SelectButtonFrameRC;

// Lets the player choose one of two things with a touch.
class SelectButtonFrameUI : public UIBase {
public:
    void Init() override;  // once; its screen's Init calls it
    void Apply(int leftName, int rightName, bool isRight);
    void Apply(std::string_view leftName, std::string_view rightName, bool isRight);

    Event<bool> onButtonAction;  // true: the right side

private:
    bool isRightStart = false;
    Ref<SelectButtonFrameRC> frameRC;

    FIELDS(UIBase, isRightStart, onButtonAction)
};
