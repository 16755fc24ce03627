#include "startup/login/LoginSceneTutorialUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(LoginSceneTutorialUI)

void LoginSceneTutorialUI::SetSliderValue(float value) {
    slider->SetValue(std::clamp(value, 0.f, 1.f));
    Refresh();
}

void LoginSceneTutorialUI::Refresh() {
    if (slider->Value() >= 1) IsComplete = true;
    if (!IsComplete) UIUtil::SetText(label_rate, Format("{0:0}%", slider->Value() * 100));
    UIUtil::SetActive(goING, !IsComplete);
    UIUtil::SetActive(goEND, IsComplete);
}
