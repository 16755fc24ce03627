/*
 * Shows a choice as selected, enabled or disabled and reports a touch through onChosen; whether
 * the mark is visible after that call decides which sound plays.
 */
#include "ui/widgets/UnitChoiceUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(UnitChoiceUI)

void UnitChoiceUI::Set(bool isSelected, bool isEnabled) {
    constexpr int lamp = 5, chalk = 6, disabled = 7;
    UIUtil::SetActive(go_Selected, isSelected);
    UIUtil::SetButtonEnabled(button, isEnabled);
    UIUtil::SetColor(text_Name, isSelected ? lamp : isEnabled ? chalk : disabled);
}

void UnitChoiceUI::SetName(std::string_view name) { UIUtil::SetText(text_Name, name); }

void UnitChoiceUI::SetName(int stringID) { UIUtil::SetText(text_Name, stringID); }

void UnitChoiceUI::OnClick() {
    // Copied so that reading the mark after onChosen doesn't go through this object, which the
    // handler may have removed.
    auto mark = go_Selected;
    onChosen();
    const bool wasTakenBack = mark && !mark->Active();
    AppSound::PlayUISound(wasTakenBack ? UIEffectSound::UnSelect : UIEffectSound::Select);
}
