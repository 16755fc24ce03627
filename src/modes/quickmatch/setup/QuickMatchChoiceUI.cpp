#include "modes/quickmatch/setup/QuickMatchChoiceUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchChoiceUI)

void QuickMatchChoiceUI::Set(bool isSelected, bool isEnabled) {
    constexpr int lamp = 5, chalk = 6, disabled = 7;
    UIUtil::SetActive(go_Selected, isSelected);
    UIUtil::SetButtonEnabled(button, isEnabled);
    UIUtil::SetColor(text_Name, isSelected ? lamp : isEnabled ? chalk : disabled);
}

void QuickMatchChoiceUI::SetName(int stringID) { UIUtil::SetText(text_Name, stringID); }

void QuickMatchChoiceUI::OnClick() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onChosen();
}
