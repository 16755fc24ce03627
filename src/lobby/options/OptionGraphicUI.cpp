#include "lobby/options/OptionGraphicUI.h"

#include "foundation/settings/GameSetting.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "texts/UIString.h"
#include "ui/UIUtil.h"
#include "ui/app/SleepManager.h"
#include "ui/controls/DropdownEx.h"

COMPONENT(OptionGraphicUI)

void OptionGraphicUI::Refresh() {
    std::vector<std::string> levels;  // as GameSetting::QUALITY counts them
    for (int name : {Texts::low, Texts::medium, Texts::high}) levels.push_back(AppString::GetString(name));
    dropdown_GraphicQuality->SetOptions(levels);
    dropdown_GraphicQuality->SetValue(+GameSetting::quality);
}

void OptionGraphicUI::OnGraphicQuality(int index) { GameSetting::UpdateSetting(SettingType::QualitySetting, index); }

void OptionGraphicUI::OnResolution() { GameSetting::ApplyResolution(); }

void OptionGraphicUI::OnPowerSaving(bool isOn) { SleepManager::Inst().SetOn(isOn); }

// The player can also draw the window larger by hand, or press F11.
void OptionGraphicUI::OnLateFrame() {
    if (shownSize == Screen::size()) return;
    shownSize = Screen::size();
    uiFullScreen->Apply();
    UIUtil::SetText(label_Resolution, Texts::widthTimesHeight, shownSize.x, shownSize.y);
}
