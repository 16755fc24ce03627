#include "lobby/options/OptionSelectUI.h"

#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"

COMPONENT(OptionSelectUI)

void OptionSelectUI::Apply() { OnSelect(GameSetting::GetSetting_Bool(setting) != isOpposite); }

void OptionSelectUI::OnSelect(bool on) {
    isOn = on;
    toggle_Select->SetOn(on);
}

void OptionSelectUI::SetInteractable(bool value) { toggle_Select->SetInteractable(value); }

void OptionSelectUI::OnClickItem(bool on) {
    if (on == isOn) return;  // it was only shown
    AppSound::PlayUISound(on ? UIEffectSound::Select : UIEffectSound::UnSelect);
    Keep(on);
    onClickItem(on);
}

void OptionSelectUI::Keep(bool on) {
    if (setting != SettingType::SettingType_Max) GameSetting::UpdateSetting(setting, on != isOpposite);
    OnSelect(on);
}
