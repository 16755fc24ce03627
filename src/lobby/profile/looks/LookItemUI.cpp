#include "lobby/profile/looks/LookItemUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/controls/ToggleEx.h"

COMPONENT(LookItemUI)

void LookItemUI::SetTID(int value) {
    TID = value;
    object().name = std::to_string(TID);  // by which a walk finds it
}

void LookItemUI::SetToggleState(bool isOn) {
    isSkipSound = true;
    toggle->SetOn(isOn);
    isSkipSound = false;
}

void LookItemUI::OnToggle(bool isOn) {
    if (!isOn || isSkipSound) return;
    onClickItem(TID);
    AppSound::PlayUISound(UIEffectSound::Select);
}
