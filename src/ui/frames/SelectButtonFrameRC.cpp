/*
 * Remembers which of two sides is chosen and shows it by colour.
 */
#include "ui/frames/SelectButtonFrameRC.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(SelectButtonFrameRC)

void SelectButtonFrameRC::SetButtonName(std::string_view left, std::string_view right) {
    UIUtil::SetText(text_LName, left);
    UIUtil::SetText(text_RName, right);
}

void SelectButtonFrameRC::SetStartState(bool bRight) {
    isRight = bRight;
    ColorSetter::SetColor(&object(), isRight ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
}

void SelectButtonFrameRC::OnClickButton() {
    // Flips the side first, so the action is told the new one. SetStartState by itself raises
    // nothing.
    SetStartState(!isRight);
    onButtonAction(isRight);
}
