#pragma once
#include "foundation/settings/SettingType.h"
#include "lobby/options/OptionPageUI.h"

class Toggle;

// A row that is on or off, and keeps its setting so.
class OptionSelectUI : public OptionItemUI {
public:
    void Apply() override;
    virtual void OnSelect(bool isOn);  // shows it
    void Keep(bool isOn);              // and shows it
    void SetInteractable(bool value);

    Event<bool> onClickItem;  // the player switched it

private:
    void OnClickItem(bool isOn);

    SettingType setting = SettingType::SettingType_Max;  // without one it starts off each time
    bool isOpposite = false;                             // on while the setting is off
    Ref<Toggle> toggle_Select;
    bool isOn = false;

    FIELDS(OptionItemUI, setting, isOpposite, toggle_Select, onClickItem)
    METHODS(OnClickItem)
};
