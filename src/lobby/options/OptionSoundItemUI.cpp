#include "lobby/options/OptionSoundItemUI.h"

#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UIColorGroup.h"

COMPONENT(OptionSoundItemUI)

void OptionSoundItemUI::Apply() {
    float kept = GameSetting::GetSetting_Float(volume);
    slider->SetValue(kept);
    ShowValue(kept);
    OptionSelectUI::Apply();
}

void OptionSoundItemUI::OnSelect(bool isOn) {
    OptionSelectUI::OnSelect(isOn);
    UIColorGroupUtil::SetColorOptionGroup(&object(), isOn ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
    AppSound::ApplySound();
}

void OptionSoundItemUI::ShowValue(float value) {
    UIUtil::SetText(label_Value, ToText(int(value * 100)));
    SetInteractable(value > 0);
}

void OptionSoundItemUI::OnValueChange(float value) {
    if (value == GameSetting::GetSetting_Float(volume)) return;  // it was only shown
    GameSetting::UpdateSetting(volume, value);
    ShowValue(value);
    Keep(value > 0);
}
