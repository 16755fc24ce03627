/*
 * Makes the two-sided button under this object and passes names and the chosen side down to it.
 * Init has to come before Apply, which does nothing without the frame.
 */
#include "ui/frames/SelectButtonFrameUI.h"

#include "foundation/AppString.h"
#include "runtime/object/Reflect.h"
#include "ui/frames/SelectButtonFrameRC.h"

COMPONENT(SelectButtonFrameUI)

void SelectButtonFrameUI::Init() {
    if (frameRC) return;
    frameRC = MakeUI<SelectButtonFrameRC>(&object(), UIResc(1046));
    if (!frameRC) return;
    frameRC->object().SetFirst();
    frameRC->SetStartState(isRightStart);
    // Clicks come back up with the side just chosen; a change made through Apply isn't reported.
    frameRC->onButtonAction = Bind(this, [this](bool isRight) { onButtonAction(isRight); });
}

void SelectButtonFrameUI::Apply(int leftName, int rightName, bool isRight) {
    Apply(AppString::GetString(leftName), AppString::GetString(rightName), isRight);
}

void SelectButtonFrameUI::Apply(std::string_view leftName, std::string_view rightName, bool isRight) {
    if (!frameRC) return;
    frameRC->SetButtonName(leftName, rightName);
    frameRC->SetStartState(isRight);
}
